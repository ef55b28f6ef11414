import { useEffect } from 'react'
import { useField, useForm } from 'react-final-form'
import { FormField } from '@/components/Form/FormField'
import { RadioTags } from '@/components/Form/RadioTags'
import { useRecord } from '@/hooks/useRecord'
import { queryTypeByTag } from '@/services/exam/banks'
import { useDispatch } from '@/store'
import { allTypes } from '../questions'
import type { RoomValues } from './findMistakes'

const SHOWN = { subscription: { value: true } }

/** Offers the types of questions in the chosen bank, and selects the first one. */
export function TypeField() {
  const dispatch = useDispatch()
  const form = useForm<RoomValues>()
  const questionTag = useField<string>('questionTag', SHOWN).input.value
  const questionType = useField<string>('questionType', SHOWN).input.value
  const { record } = useRecord(questionTag, async () =>
    questionTag ? dispatch(queryTypeByTag(questionTag)) : [],
  )
  const available = allTypes.filter(({ value }) => record?.map(String).includes(value))
  const types = available.length ? available : allTypes

  const first = types[0]?.value
  const isMissing = !!questionTag && !types.some(({ value }) => value === questionType)
  useEffect(() => {
    if (isMissing) form.change('questionType', first)
  }, [form, isMissing, first])

  return <FormField name="questionType" component={RadioTags} label="题目类型" options={types} />
}
