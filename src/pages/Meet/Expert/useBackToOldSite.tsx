import { useNavigation } from '@react-navigation/native'
import { useLayoutEffect } from 'react'
import { IconButton } from '@/components/IconButton'
import { config } from '@/config'
import { openPage, pageAddress } from '@/platform/webPage'

/**
 * For one meeting, an older website opens this page. The back button then returns to the path `fromOld` on
 * that website or, if the address has no `fromOld`, to the meeting's page.
 */
export function useBackToOldSite(meetId: string) {
  const navigation = useNavigation()
  useLayoutEffect(() => {
    if (!config.oldSiteMeetId || config.oldSiteMeetId !== meetId) return
    const fromOld = () => new URL(pageAddress()).searchParams.get('fromOld')
    const back = () =>
      openPage(
        fromOld() === null
          ? `${config.routerBase}/meeting/detail/${meetId}`
          : `${config.domain}/${fromOld()}`,
      )
    navigation.setOptions({
      headerLeft: () => <IconButton icon="back" label="返回" onPress={back} />,
    })
  }, [navigation, meetId])
}
