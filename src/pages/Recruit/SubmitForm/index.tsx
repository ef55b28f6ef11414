/*
 * Loads the resume, finds what the route asks for and hands it to `SectionForm`. The two texts go
 * in directly, while an entry must first be found in its parsed section.
 */
import { useState } from 'react'
import { Empty } from '@/components/Empty'
import { Notice } from '@/components/Notice'
import type { RecruitScreens, ScreenProps } from '@/routes/routes'
import { type Entry, nameOf, type Resume, readEntries } from '@/services/recruit'
import { useResume } from '../useResume'
import { SectionForm } from './SectionForm'

type SubmitFormProps = ScreenProps<RecruitScreens, 'SubmitForm'>

/** Changes one text or one entry of the user's resume. */
export function SubmitForm(props: SubmitFormProps) {
  const { record: resume, ...loading } = useResume()
  return resume ? <SectionPage {...props} opened={resume} /> : <Notice {...loading} />
}

function SectionPage({ route, navigation, opened }: SubmitFormProps & { opened: Resume }) {
  const { type, index, name } = route.params
  // The resume may reload while the form is open, and then have another entry at this `index`.
  const [resume] = useState(opened)

  const shared = {
    type,
    draft: `resume_${type}_${name ?? index ?? ''}`,
    // Goes back to the resume that is already in the stack instead of opening a second one.
    onDone: () => navigation.popTo('Resume'),
  }
  if (type === 'address' || type === 'selfEvaluation') {
    return <SectionForm {...shared} values={{ [type]: opened[type] ?? '' }} />
  }
  const entries = readEntries(resume[type])
  // `index` counts from 1, so 1 reads the first entry. Without an `index` this is undefined, which
  // leads to an empty form for a new entry.
  const inPlace = entries?.[Number(index) - 1]
  const isOpened = (one?: Entry) => !!one && nameOf(one) === name
  // The name decides if the position is no longer right: when the first of three entries has gone,
  // the one opened as 3 is found at 2. An entry without a name can be found by position only.
  const entry = !name || isOpened(inPlace) ? inPlace : entries?.find(isOpened)
  if (index && !entry) return <Empty text="这条经历已修改或删除" />
  return <SectionForm {...shared} values={{ ...entry }} entry={entry} isBroken={!entries} />
}
