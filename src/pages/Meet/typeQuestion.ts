import { findChoice } from '@/components/Form/choices'
import { chosenType, TYPE_FIELD, typeName } from '@/components/Meet/registrationTypes'
import type { Answers, FormSchema } from '@/services/formRecord'
import { getMeetRegistrationtype, type TypeId } from '@/services/meet/registration'
import type { Thunk } from '@/services/request'

/**
 * If a meeting offers several types of registration, the form first asks for the type. The one from a link
 * (`proposed`) is preselected, or the one that the user has chosen on the meeting's page.
 */
export const withTypeQuestion =
  (meetId: string, schema: FormSchema, proposed?: TypeId): Thunk<Promise<FormSchema>> =>
  async (dispatch) => {
    const types = await dispatch(getMeetRegistrationtype(meetId))
    if (!types.length) return schema
    const options = types.map((type) => ({ label: typeName(type), value: type.id }))
    const chosen =
      findChoice(options, proposed) ?? findChoice(options, await chosenType(meetId).read())
    return {
      ...schema,
      form: [
        { name: TYPE_FIELD, type: 'radio', label: '报名类型', required: true, options },
        ...schema.form,
      ],
      rules: { ...schema.rules, [TYPE_FIELD]: [{ required: true, message: '请选择报名类型' }] },
      initialValues: { ...schema.initialValues, [TYPE_FIELD]: chosen?.value },
    }
  }

/** Separates the type of registration from the answers to the organiser's questions. */
export function splitAnswers({ [TYPE_FIELD]: type, ...answers }: Answers) {
  return { type: type as TypeId | undefined, answers }
}
