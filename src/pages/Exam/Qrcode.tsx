/*
 * Shows a candidate's code for a paper, and opens the paper once `checkExamAuth` has succeeded.
 * `sidesOf` derives from `startType` who may scan: if the examiner does, the card has a code and a
 * start button; if the candidate does, a scan button can appear at the bottom. Starting checks the
 * candidate, covers the code as done and replaces this screen with the exam.
 */
import { useEffect, useState } from 'react'
import { ScrollView, StyleSheet, Text, View } from 'react-native'
import { BottomBar } from '@/components/BottomBar'
import { Notice } from '@/components/Notice'
import { TextButton } from '@/components/TextButton'
import { theme } from '@/components/theme'
import { useKnownUser } from '@/hooks/useKnownUser'
import { useSubmit } from '@/hooks/useSubmit'
import type { ExamScreens, ScreenProps } from '@/routes/routes'
import { checkExamAuth } from '@/services/exam/papers'
import { useDispatch, useSelector } from '@/store'
import { pause } from '@/utils/pause'
import { CodeCard } from './components/CodeCard'
import { ScanButton } from './components/ScanButton'
import { noteOccasion, openPaperDraft } from './paperDraft'
import { canScan, sidesOf } from './useScanCode'

/** Checks a candidate in before a paper begins. */
export function Qrcode({ route, navigation }: ScreenProps<ExamScreens, 'Qrcode'>) {
  // `scanType` is the first field of the code, followed by the paper's id, the user's id and the
  // user's name: 'U', 'p1', 'u7' and 'Name' give 'U,p1,u7,Name'. The value 'R' also makes the
  // start discard the stored draft.
  const { id, meetId, name, type, startType, scanType = 'U' } = route.params
  const dispatch = useDispatch()
  const { userId, userName } = useSelector(({ auth }) => auth.userInfo)
  const { examinerScans, candidateScans } = sidesOf(startType)
  const [isPassed, setPassed] = useState(false)
  const loading = useKnownUser()

  // Stores what the paper belongs to. The candidate may also open it by the examiner's QR code, which contains
  // only the paper's id.
  useEffect(() => {
    // Without a `type` nothing is stored, so that opening the screen with an id alone doesn't
    // replace what was noted earlier.
    if (type) noteOccasion(id, { type, meetId })
  }, [id, type, meetId])

  const { submit: start, isBusy } = useSubmit(async () => {
    // If this throws, none of the next steps run: the draft is kept, the code isn't marked as
    // done, and the screen stays.
    await dispatch(checkExamAuth(id))
    setPassed(true)
    // A new attempt begins without the old answers.
    if (scanType === 'R') await (await openPaperDraft(id)).discard()
    // Keeps the done cover in view for 300 ms before the screen changes.
    await pause(300)
    // `replace` takes this screen off the stack, so going back from the exam doesn't lead to the
    // code again.
    navigation.replace('ExamDetail', { id, meetId, type })
  }, '验证考试资格失败')

  // The examiner can't check in a candidate whose code has no user id.
  if (!userId) return <Notice {...loading} />
  return (
    <>
      <ScrollView>
        <CodeCard
          code={examinerScans ? [scanType, id, userId, userName].join(',') : undefined}
          name={name}
          cover={isPassed ? 'done' : isBusy ? 'loading' : undefined}
        >
          {examinerScans ? (
            <View style={styles.row}>
              <Text style={styles.text}>请监考老师扫码后，考生点击</Text>
              <TextButton
                type="primary"
                text="开始考试"
                style={theme.text.normal}
                onPress={() => void start()}
              />
            </View>
          ) : (
            <Text style={[styles.text, styles.warning]}>该试卷不支持监考老师扫码</Text>
          )}
          {candidateScans && !canScan() && (
            <Text style={styles.text}>扫描考官二维码，请在微信或Pelura App中打开</Text>
          )}
        </CodeCard>
      </ScrollView>
      {candidateScans && canScan() && (
        <BottomBar>
          <ScanButton side="candidate" label="扫码考试" style={styles.button} />
        </BottomBar>
      )}
    </>
  )
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'center',
    alignItems: 'center',
    columnGap: 4,
  },
  text: { ...theme.text.normal, color: theme.slate, textAlign: 'center' },
  warning: { color: theme.warnColor },
  button: { flex: 1 },
})
