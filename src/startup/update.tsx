import { Platform, StyleSheet, View } from 'react-native'
import { Button } from '@/components/Button'
import { dialogs } from '@/components/Modal/dialog'
import { toast } from '@/components/Toast/toasts'
import { theme } from '@/components/theme'
import { config } from '@/config'
import { isOnHomeTab } from '@/navigation/homeTab'
import { Storage } from '@/platform/storage'
import { openLink } from '@/routes/links'
import { getSysStatus } from '@/services/home'
import type { Dispatch } from '@/services/request'
import type { StorePackage, VersionInfo } from '@/services/versions'
import { offerHotUpdate } from './hotUpdate'
import { isNewer } from './versions'

const platform = Platform.OS === 'ios' ? 'ios' : 'android'

/** Values of `sysStatus` in which no updates are offered. */
const NO_UPDATES = [1, 5]

/** Offers a newer version in the app store, or if there is none, an update over the air. */
export async function offerUpdate(dispatch: Dispatch, { packages }: VersionInfo): Promise<void> {
  const sysStatus = await dispatch(getSysStatus())
  const release = packages?.[platform]
  if (NO_UPDATES.includes(sysStatus) || !release) return
  const skipped = (await Storage.getText('version')) ?? '1.0.0'
  if (isNewer(release.appVersion, skipped) && isNewer(release.appVersion, config.version)) {
    // The response may be late: the dialog must not cover an exam, for example.
    if (isOnHomeTab()) showRelease(release)
  } else await offerHotUpdate(packages.codePush?.[platform])
}

const KEY = 'store-update'

// In spite of its name, `alwaysPopup` means that the user may skip this version.
function showRelease({ appVersion, url, msg, alwaysPopup: canSkip }: StorePackage) {
  const close = () => dialogs.dismiss(KEY)
  async function openStore() {
    if (!(await openLink(url))) toast.show('无法打开应用商店')
  }
  function skip() {
    Storage.save('version', appVersion)
    close()
  }
  dialogs.showAlert({
    key: KEY,
    mustAnswer: !canSkip,
    info: msg || '发现有新版本，是否更新？',
    footer: null,
    extra: (
      <View style={styles.answers}>
        <Button {...size} type="primary" label="立即更新" onPress={openStore} />
        {canSkip && (
          <View style={styles.row}>
            <Button {...size} style={styles.half} label="不再提醒" onPress={skip} />
            <Button {...size} style={styles.half} label="下次再说" onPress={close} />
          </View>
        )}
      </View>
    ),
  })
}

/** As in other dialogs. */
const size = { height: 40, labelStyle: theme.text.large }

const styles = StyleSheet.create({
  answers: { alignSelf: 'stretch', gap: 12 },
  row: { flexDirection: 'row', gap: 12 },
  half: { flex: 1 },
})
