import { Notice } from '@/components/Notice'
import type { RecruitScreens, ScreenProps } from '@/navigation/routes'
import { readEntries } from '@/services/recruit'
import { useResume } from '../useResume'
import { SectionForm } from './SectionForm'

/** Changes a text of her resume, or one entry of a list in it. */
export function SubmitForm({ route, navigation }: ScreenProps<RecruitScreens, 'SubmitForm'>) {
  const { type, index } = route.params
  const { record: resume, ...loading } = useResume()
  if (!resume) return <Notice {...loading} />

  /** She may have left by herself before the answer came. */
  function leave() {
    if (navigation.isFocused()) navigation.popTo('Resume')
  }

  const stored = resume[type]
  const shared = { type, draft: `resume_${type}_${index ?? ''}`, onDone: leave }
  if (type === 'address' || type === 'selfEvaluation') {
    return <SectionForm {...shared} values={{ [type]: stored ?? '' }} />
  }
  const entries = readEntries(stored)
  const entry = index ? entries?.[Number(index) - 1] : undefined
  if (index && !entry) return <Notice {...loading} gone="这条经历已不在简历中" />
  return <SectionForm {...shared} values={{ ...entry }} entry={entry} isBroken={!entries} />
}
