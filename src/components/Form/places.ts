import type { FormApi } from 'final-form'
import { type RefObject, useEffect } from 'react'
import { useForm } from 'react-final-form'
import type { TextInput, View } from 'react-native'
import { perObject } from '@/utils/perObject'
import { scrollerOf } from '../scrollerOf'
import { keyOf } from './changes'

/** The text boxes of each form. Fields appear and disappear, so their order here may differ from the page. */
const boxesOf = perObject((_form: object) => new Map<string, TextInput>())

const DOCUMENT_POSITION_FOLLOWING = 4

const isBefore = (box: TextInput, other: TextInput) =>
  (box.compareDocumentPosition(other) & DOCUMENT_POSITION_FOLLOWING) !== 0

/** Returns a function for the return key: it focuses the next text box of the form. */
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

const SPACE_ABOVE = 16

/** Also focuses the field if it has a text box. Returns whether the field exists. */
export function scrollToField<Values>(form: FormApi<Values>, field: string): boolean {
  const place: View | undefined = form.getFieldState(keyOf(field) as keyof Values)?.data?.place
    .current
  if (!place) return false
  boxesOf(form).get(field)?.focus()

  const page = scrollerOf(place)
  if (page) {
    const distance = place.getBoundingClientRect().top - page.getBoundingClientRect().top
    page.scrollTo({ y: page.scrollTop + distance - SPACE_ABOVE })
  }
  return true
}
