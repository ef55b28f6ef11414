import { useKnownUser } from '@/hooks/useKnownUser'
import type { Answers } from '@/services/formRecord'
import { useSelector } from '@/store'
import { fillFromProfile } from './profile'
import { SchemaForm, type SchemaFormProps } from './SchemaForm'

type ProfileFormProps = SchemaFormProps & {
  /** What the user has answered before. It is shown in place of her profile. */
  answers?: Answers
}

/**
 * A `SchemaForm` that is filled in from the user's profile, also when the profile arrives late. What she has typed by
 * then stays.
 */
export function ProfileForm({ schema, answers, ...props }: ProfileFormProps) {
  useKnownUser()
  const user = useSelector(({ auth }) => auth.userInfo)
  const initialValues = { ...fillFromProfile(schema.initialValues ?? {}, user), ...answers }
  return <SchemaForm schema={{ ...schema, initialValues }} {...props} />
}
