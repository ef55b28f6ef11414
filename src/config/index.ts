/*
 * Turns the JSON that the build has put into the environment into the one `config` object. The
 * site's address must be known first, because it is filled into the settings before they are
 * parsed.
 */
import { secrets } from './secrets'
import type { OpenSettings } from './settings'

const isWeb = process.env.EXPO_OS === 'web'

/** The web build uses the site that serves it. */
const domain = isWeb ? location.origin : (process.env.EXPO_PUBLIC_SITE ?? '')
const settings: OpenSettings = JSON.parse(
  (process.env.EXPO_PUBLIC_SETTINGS ?? '').replaceAll('{site}', domain),
)

/** The settings of this build. `settings.ts` lists them, `.env.example` explains them. */
export const config = {
  ...settings,
  domain,
  fileMaxSize: 10 * 1024 * 1024,
  bridgeOrigins: settings.bridgeOrigins.length ? settings.bridgeOrigins : [domain],
  bot: {
    api: isWeb ? settings.botRelay : settings.botApi,
    id: settings.botId,
    token: secrets.botToken,
  },
  aiChat: {
    loginInfo: {
      appId: settings.speechAppId,
      secretId: secrets.speechSecretId,
      secretKey: secrets.speechSecretKey,
    },
    params: { hotwordId: settings.speechHotwordId },
  },
  oneClickKey: { android: secrets.oneClickKeyAndroid, ios: secrets.oneClickKeyIos },
  trtc: { roomIdPrefix: 'nursing_order_' },
  jmLinkParams: {
    debug: false,
    linkUrl: settings.deepLinkUrl,
    appKey: secrets.deepLinkAppKey ?? '',
    channel: 'channel',
    isProduction: false,
  },
}
