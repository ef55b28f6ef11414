/*
 * Shows the entrances to practice, formal exams and the examiners' page to verified members of a
 * hospital. It waits until the user's data is known, then reads the membership from the store and
 * renders either the entrances or nothing.
 */
import { StyleSheet, View } from 'react-native'
import { HomeSectionTitle } from '@/components/HomeSectionTitle'
import { Notice } from '@/components/Notice'
import { TextButton } from '@/components/TextButton'
import { useKnownUser } from '@/hooks/useKnownUser'
import { useNavigation } from '@/hooks/useNavigation'
import { useSelector } from '@/store'
import { EntryTile } from './EntryTile'

/** The exams of the user's hospital, if she belongs to one. */
export function HospitalExam() {
  const { navigate } = useNavigation()
  // Whatever the hook returns besides `isKnown` goes to the notice that is shown while the user is
  // unknown.
  const { isKnown, ...loading } = useKnownUser()
  // One of the two verifications is enough: a user whose `verifyStatus` isn't 'Y' still counts as
  // a member if `refresherVerifyStatus` is.
  const isMember = useSelector(
    ({ auth: { userInfo } }) =>
      userInfo.verifyStatus === 'Y' || userInfo.refresherVerifyStatus === 'Y',
  )
  // Has to come before the membership check, or a member whose data is still missing would be
  // treated as an outsider and see nothing. Both early returns follow the hooks, which must run in
  // the same order on every render.
  if (!isKnown) {
    return (
      <View style={styles.unknown}>
        <Notice {...loading} isSmall />
      </View>
    )
  }
  if (!isMember) return null
  return (
    <>
      <View style={styles.head}>
        <HomeSectionTitle label="院内用户" />
        <TextButton
          type="primary"
          text="考官入口"
          onPress={() => navigate('Exam', { screen: 'Admin' })}
        />
      </View>
      <View style={styles.row}>
        <EntryTile
          screen="MockExam"
          title="随机练习"
          text="模拟考试与训练"
          icon="edit"
          color="#41A0FF"
        />
        <EntryTile
          screen="RealExam"
          title="在线考核"
          text="医院正式考核"
          icon="exam"
          color="#00B3BA"
        />
      </View>
    </>
  )
}

const styles = StyleSheet.create({
  // As high as the entrances, so that nothing below them moves when they appear.
  unknown: { minHeight: 108, justifyContent: 'center' },
  head: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  row: { flexDirection: 'row', gap: 12 },
})
