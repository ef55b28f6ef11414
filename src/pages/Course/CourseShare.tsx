import { StyleSheet } from 'react-native'
import { isRefused, refusal } from '@/api/failure'
import { Button } from '@/components/Button'
import { Empty } from '@/components/Empty'
import { Notice } from '@/components/Notice'
import { useRecord } from '@/hooks/useRecord'
import { isWeChat } from '@/platform/browser'
import { Storage } from '@/platform/storage'
import { openRoutes } from '@/routes/rootNavigation'
import type { CourseScreens, ScreenProps } from '@/routes/routes'
import { checkToken } from '@/services/auth'
import { getIdentifyRandomStr, processPromotionShare } from '@/services/course/purchase'
import { useDispatch } from '@/store'

const openCourses = () => openRoutes([{ name: 'Home', params: { screen: 'Lesson' } }])

const INVALID = '扫码链接有误，请重新扫码后进入'

/** Opened by a promoter's QR code. What the user buys from now on is credited to the promoter. */
export function CourseShare({ route }: ScreenProps<CourseScreens, 'CourseShare'>) {
  const { shareCode, env } = route.params
  const dispatch = useDispatch()

  async function enter() {
    if (!isWeChat() || env === 'web') throw refusal('请使用微信扫一扫，重新打开')
    await dispatch(checkToken()).catch(() => {})
    if (shareCode) {
      const identifyRandomStr = await dispatch(
        getIdentifyRandomStr({ encryptShareParam: shareCode }),
      )
      if (!identifyRandomStr) throw refusal(INVALID)
      await dispatch(processPromotionShare({ identifyRandomStr, userType: 'TOURIST' }))
      await Storage.save('COURSE_SHARE', identifyRandomStr)
    }
    openCourses()
  }

  const { failure, ...loading } = useRecord(shareCode, enter, undefined, { asksOnce: true })
  if (!isRefused(failure)) {
    return <Notice {...loading} failure={failure} isLoading={loading.isLoading || !failure} />
  }
  return (
    <Empty text={failure?.msg || INVALID}>
      <Button type="primary" label="Pelura课程" style={styles.button} onPress={openCourses} />
    </Empty>
  )
}

const styles = StyleSheet.create({ button: { minWidth: 160, marginTop: 12 } })
