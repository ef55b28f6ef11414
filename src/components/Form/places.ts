import type { FormApi } from 'final-form'
import { type RefObject, useEffect } from 'react'
import { useForm } from 'react-final-form'
import type { TextInput, View } from 'react-native'
import { perObject } from '@/utils/perObject'
import { scrollerOf } from '../scrollerOf'
import { keyOf } from './changes'

/** The text boxes of each form, in no order: a form shows and hides fields as it is filled in. */
const boxesOf = perObject((_form: object) => new Map<string, TextInput>())

const FOLLOWING = 4

const isBefore = (box: TextInput, other: TextInput) =>
  (box.compareDocumentPosition(other) & FOLLOWING) !== 0

/** Lets the return key move on from one text box of a form to the one below it. */
export function useNextBox(field: string, ref: RefObject<TextInput | null>) {
  const form = useForm()

  useEffect(() => {
    if (ref.current) boxesOf(form).set(field, ref.current)
    return () => void boxesOf(form).delete(field)
  }, [form, field, ref])

  return () => {
    const box = ref.current
    if (!box) return
    const later = [...boxesOf(form).values()].filter((other) => isBefore(box, other))
    if (!later.length) return box.blur()
    later.reduce((next, other) => (isBefore(other, next) ? other : next)).focus()
  }
}

/** The room above a field that the page has moved to. */
const ROOM = 16

/** Moves the page to a field, and begins to type where that is possible. */
export function leadTo<Values>(form: FormApi<Values>, field: string): boolean {
  const place: View | undefined = form.getFieldState(keyOf(field) as keyof Values)?.data?.place
    .current
  if (!place) return false
  boxesOf(form).get(field)?.focus()

  const page = scrollerOf(place)
  if (page) {
    const way = place.getBoundingClientRect().top - page.getBoundingClientRect().top
    page.scrollTo({ y: page.scrollTop + way - ROOM })
  }
  return true
}
