/*
 * Shows the user's resume as two texts and two lists, which she edits on a separate screen. The
 * sections report a press to `edit`, which opens `SubmitForm` with the section's type and, for a
 * stored entry, its position and name.
 */
import { ScrollView, StyleSheet, Text } from 'react-native'
import { Notice } from '@/components/Notice'
import { theme } from '@/components/theme'
import type { RecruitScreens, ScreenProps } from '@/routes/routes'
import type { Education, Job } from '@/services/recruit'
import { useResume } from '../useResume'
import { EntryList } from './EntryList'
import { Header } from './Header'
import { Section } from './Section'

export function Resume({ navigation }: ScreenProps<RecruitScreens, 'Resume'>) {
  const { record: resume, ...loading } = useResume()
  // A user without a resume gets an empty object, which passes this check, so she sees the empty
  // sections with their buttons and can start writing.
  if (!resume) return <Notice {...loading} />

  // `index` and `name` stay undefined for a text or a new entry. The name goes along with the
  // position because the position may belong to another entry by the time the form opens.
  const edit = (type: RecruitScreens['SubmitForm']['type'], index?: number, name?: string) =>
    navigation.navigate('SubmitForm', { type, id: resume.id, index, name })
  return (
    <ScrollView style={styles.page} showsVerticalScrollIndicator={false}>
      <Header />
      <Section type="address" icon="edit" onPress={() => edit('address')}>
        <Text style={styles.text}>{resume.address}</Text>
      </Section>
      <Section type="selfEvaluation" icon="edit" onPress={() => edit('selfEvaluation')}>
        <Text style={styles.text}>{resume.selfEvaluation}</Text>
      </Section>
      <EntryList<Education>
        type="educationInfo"
        stored={resume.educationInfo}
        onEdit={edit}
        textsOf={({ school, major }) => ({ title: school, lines: [major] })}
      />
      <EntryList<Job>
        type="jobInfo"
        stored={resume.jobInfo}
        onEdit={edit}
        textsOf={({ unit, occupation, jobdes }) => ({ title: unit, lines: [occupation, jobdes] })}
      />
    </ScrollView>
  )
}

const styles = StyleSheet.create({
  page: { backgroundColor: theme.white },
  text: { ...theme.text.normal, color: theme.slate },
})
