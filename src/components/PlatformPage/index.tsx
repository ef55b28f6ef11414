import { useState } from 'react'
import { ActivityIndicator, StyleSheet, View } from 'react-native'
import { config } from '@/config'
import { useSelector } from '@/store'
import { encodeFields } from '@/utils/encodeFields'
import { BridgeWebView } from '../BridgeWebView'
import { theme } from '../theme'
import type { PlatformPageProps } from './types'

/** The page's address contains the user's token, so it is only loaded over HTTPS, except from localhost. */
const site = config.domain.replace(/^http:(?!\/\/localhost\b)/, 'https:')

/**
 * A screen that only the web build renders. The apps show its web address in a web view, signed in as the
 * user. The web build renders `children`, and loads their data with the `token` from its address:
 *
 *     <PlatformPage path="/Course/StudyReport">
 *       <StudyFigures token={route.params?.token} />
 *     </PlatformPage>
 *
 *     dispatch(getPersonalStudyReport({ token }))
 */
export function PlatformPage({ path, params, style }: PlatformPageProps) {
  const token = useSelector(({ auth }) => auth.token)
  const [isLoaded, setLoaded] = useState(false)
  const uri = `${site}${config.routerBase}${path}?${encodeFields({ ...params, token })}`
  return (
    <View style={[styles.page, style]}>
      <BridgeWebView
        source={{ uri }}
        style={[styles.view, !isLoaded && styles.hidden]}
        onLoadEnd={() => setLoaded(true)}
      />
      {!isLoaded && (
        <View style={styles.loading}>
          <ActivityIndicator color={theme.primaryColor} accessibilityLabel="加载中" />
        </View>
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: theme.white },
  view: { backgroundColor: 'transparent' },
  hidden: { opacity: 0 },
  loading: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
})
