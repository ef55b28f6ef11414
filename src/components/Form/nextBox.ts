import { type RefObject, useEffect } from 'react'
import { useForm } from 'react-final-form'
import type { TextInput } from 'react-native'

/** The text boxes of each form, in no order: a form shows and hides fields as it is filled in. */
const boxesOf = new WeakMap<object, Set<TextInput>>()

const FOLLOWING = 4

const isBefore = (box: TextInput, other: TextInput) =>
  (box.compareDocumentPosition(other) & FOLLOWING) !== 0

/** Lets the return key move on from one text box of a form to the one below it. */
export function useNextBox(ref: RefObject<TextInput | null>) {
  const form = useForm()

  useEffect(() => {
    const box = ref.current
    const boxes = boxesOf.get(form) ?? new Set()
    boxesOf.set(form, boxes)
    if (box) boxes.add(box)
    return () => void (box && boxes.delete(box))
  }, [form, ref])

  return () => {
    const box = ref.current
    if (!box) return
    const later = [...(boxesOf.get(form) ?? [])].filter((other) => isBefore(box, other))
    if (!later.length) return box.blur()
    later.reduce((next, other) => (isBefore(other, next) ? other : next)).focus()
  }
}
