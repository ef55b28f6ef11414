/*
 * Shows the grid of feature links on the home screen. The fixed entries come first and don't
 * depend on the response, the others are read from the store. The props tell only how that request
 * is going, which matters as long as the store has no entries. Pressing an entry from the server
 * leads through `useOpenFunction`, which turns its key into a screen, a website or a message.
 */
import { Platform, StyleSheet, View } from 'react-native'
import { Drawing } from '@/components/Icon/Drawing'
import { useDialog } from '@/components/Modal/dialog'
import { Notice, type NoticeProps } from '@/components/Notice'
import { openOutside } from '@/components/openOutside'
import { Photo } from '@/components/Photo'
import { useNavigation } from '@/hooks/useNavigation'
import { isWeapp } from '@/platform/browser'
import { routeNamed } from '@/routes/routeNamed'
import type { MobileFunction } from '@/services/home'
import { useSelector } from '@/store'
import { useCareCounts, useOpenCare } from '../../useCare'
import { MenuCell, MenuPlaceholder } from './MenuCell'
import { tiles } from './tiles'

/** Two rows, because the number of features is unknown until the first response. */
const PLACEHOLDERS = Array.from({ length: 8 }, (_, place) => place)

/** Links to features: four for everybody, and those that the server returns for this user. */
export function Menus(loading: NoticeProps) {
  const { navigate } = useNavigation()
  const openFunction = useOpenFunction()
  const openCare = useOpenCare()
  const functions = useSelector(({ home }) => home.menuList)
  const sysStatus = useSelector(({ home }) => home.sysStatus)
  const waiting = useCareCounts()

  // The titles serve as React keys, so they must differ from each other.
  const fixed = [
    { title: '智能会议', svg: tiles.meeting, open: () => navigate('Home', { screen: 'Meeting' }) },
    { title: '科研平台', svg: tiles.research, open: () => navigate('Scientific') },
    { title: '期刊投稿', svg: tiles.journal, open: () => navigate('Query') },
    { title: '互联网+护理', svg: tiles.care, open: openCare, badge: waiting.all },
  ]
  // False only on iOS while the status is 1. As long as the status is unknown, the badge is shown.
  const hasBankBadge = Platform.OS !== 'ios' || sysStatus !== 1

  // Without entries from the server, a failure shows the notice and a running request the
  // placeholders. Entries that are already there stay visible in both cases.
  return (
    <View style={styles.grid}>
      {fixed.map(({ title, svg, open, badge }) => (
        <MenuCell
          key={title}
          title={title}
          picture={<Drawing svg={svg} width={40} height={40} />}
          onPress={open}
          badge={badge}
        />
      ))}
      {!functions.length &&
        (loading.failure ? (
          <View style={styles.missing}>
            <Notice {...loading} isSmall />
          </View>
        ) : (
          loading.isLoading && PLACEHOLDERS.map((place) => <MenuPlaceholder key={place} />)
        ))}
      {functions.map((entry) => (
        <MenuCell
          key={entry.functionKey}
          title={entry.functionName}
          picture={<Photo src={entry.functionImgUrl} style={styles.picture} />}
          onPress={() => openFunction(entry)}
          badge={entry.functionName === '在线考试' && hasBankBadge ? '题库' : undefined}
        />
      ))}
    </View>
  )
}

function useOpenFunction() {
  const { navigate } = useNavigation()
  const { showAlert, showConfirm } = useDialog()

  // The order matters: web addresses and the two special paths must be handled before the rest
  // goes to `routeNamed`.
  return ({ functionKey }: MobileFunction) => {
    if (functionKey.startsWith('http')) {
      // The dialog and the mini program share this function. `void` drops the result, so neither
      // of them waits for it.
      const onOk = () => void openOutside(functionKey, NO_SITES)
      // A mini program can't open the site, and only says so: there is nothing to confirm.
      if (isWeapp()) return onOk()
      return showConfirm({ title: '提示', info: '您将跳转到第三方链接！', onOk })
    }
    if (functionKey === '/practice/rotation') return navigate('Rotation')
    if (functionKey === '/quality/control/form/list') {
      return showAlert({ title: '提示', info: '功能未开放，尽请期待！' })
    }
    // `routeNamed` gives the arguments of `navigate` as a list, hence the spread.
    navigate(...routeNamed(functionKey))
  }
}

/**
 * Handed to `openOutside` along with the address, as the message for where sites can't be opened.
 */
const NO_SITES = 'Pelura小程序暂无法打开该网页，请前往PeluraH5或PeluraApp打开浏览'

const styles = StyleSheet.create({
  grid: { flexDirection: 'row', flexWrap: 'wrap', marginTop: 14, paddingHorizontal: 14 },
  missing: { width: '100%' },
  picture: { width: 40, height: 40, borderRadius: 11 },
})
