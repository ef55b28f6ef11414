import { useState } from 'react'
import { ScrollView, StyleSheet, Text, View } from 'react-native'
import { isExpiredLogin } from '@/api/failure'
import { BottomBar } from '@/components/BottomBar'
import { Notice, SignInNotice } from '@/components/Notice'
import { TextButton } from '@/components/TextButton'
import { theme } from '@/components/theme'
import { useRecord } from '@/hooks/useRecord'
import { useTimeLeft } from '@/hooks/useTimeLeft'
import type { ExamScreens, ScreenProps } from '@/routes/routes'
import { getAdminCode } from '@/services/exam/examiner'
import { useDispatch } from '@/store'
import { CodeCard } from './components/CodeCard'
import { ScanButton } from './components/ScanButton'
import { canScan, sidesOf } from './useScanCode'

const SECOND = 1000
/** How many seconds a dynamic QR code is valid. */
const LIFETIME = 300
/** After how many seconds to ask for the next code. */
const RENEWAL = LIFETIME + 1
/** After how many seconds to ask again if the server has returned the old code. */
const RETRY = 5

/** When each dynamic QR code expires. The server may return one again, also when the page is opened again. */
const ends = new Map<string, number>()

/** The QR code of a paper, for its candidates to scan. */
export function AdminQrcode({ route }: ScreenProps<ExamScreens, 'AdminQrcode'>) {
  const { id, name, startType } = route.params
  const dispatch = useDispatch()
  const { examinerScans, candidateScans } = sidesOf(startType)
  const [isStatic, setStatic] = useState<'Y' | 'N'>('N')

  const { record, isLoading, failure, reload } = useRecord(
    `${id}${isStatic}`,
    async () => {
      if (!candidateScans) return {}
      const { encrypt } = await dispatch(getAdminCode(id, LIFETIME, isStatic))
      const code = `A,${id},${encrypt}`
      if (isStatic === 'Y') return { code }
      const after = (seconds: number) => Date.now() + seconds * SECOND
      const end = ends.get(code) ?? after(RENEWAL)
      ends.set(code, end)
      return { code, end: Math.max(end, after(RETRY)) }
    },
    '获取二维码失败',
  )
  const { code, end } = record ?? {}
  const left = useTimeLeft(end, reload)
  const isValid = !!code && (!end || left > 0)
  const isMissing = !!failure && !isValid

  if (!isLoading && isExpiredLogin(failure)) return <SignInNotice />
  return (
    <>
      <ScrollView>
        <CodeCard
          code={candidateScans && !isMissing ? (code ?? ' ') : undefined}
          name={name}
          cover={isLoading || !isValid ? 'loading' : undefined}
          head={
            candidateScans && (
              <View style={styles.row}>
                <Text style={styles.text}>
                  {isStatic === 'Y' ? '二维码永久有效，' : '二维码每5分钟自动更新，'}
                </Text>
                <TextButton
                  type="primary"
                  text={isStatic === 'Y' ? '切换动态' : '切换静态'}
                  style={theme.text.normal}
                  disabled={isLoading}
                  onPress={() => setStatic(isStatic === 'Y' ? 'N' : 'Y')}
                />
              </View>
            )
          }
        >
          {isMissing ? (
            <Notice {...{ isLoading, failure, reload }} isSmall />
          ) : candidateScans ? (
            <Text style={styles.text}>请考生扫描以上二维码，即可开始考试</Text>
          ) : (
            <Text style={[styles.text, styles.warning]}>该试卷不支持考生扫码</Text>
          )}
          {examinerScans && !canScan() && (
            <Text style={styles.text}>扫描考生二维码，请在微信或Pelura App中打开</Text>
          )}
        </CodeCard>
      </ScrollView>
      {examinerScans && canScan() && (
        <BottomBar>
          <ScanButton side="examiner" label="扫描二维码" style={styles.button} />
        </BottomBar>
      )}
    </>
  )
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center' },
  text: { ...theme.text.normal, color: theme.slate, textAlign: 'center' },
  warning: { color: theme.warnColor },
  button: { flex: 1 },
})
