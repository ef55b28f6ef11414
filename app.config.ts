import {
  CodeGenerator,
  type ConfigPlugin,
  withAndroidManifest,
  withAppBuildGradle,
} from 'expo/config-plugins'
import { require as load } from 'tsx/cjs/api'
import { version } from './package.json'

const { readSettings }: typeof import('./src/config/settings') = load(
  './src/config/settings.ts',
  __filename,
)
const { open, secret, build } = readSettings()

/** 30200 for version 3.2.0. Stores take a new version only if this number has grown. */
const versionCode = version.split('.').reduce((code, part) => code * 100 + Number(part), 0)

const CAMERA = '用于拍摄照片、视频和扫描二维码'
const MICROPHONE = '用于录制声音和视频、上门服务过程，以及与智能助手通话'
const PHOTOS = '用于选择要上传的照片和视频'

/** The system says whether one of these apps is installed only if this app declares it. */
const MAP_APPS = { android: ['amapuri', 'baidumap'], ios: ['iosamap', 'baidumap'] }

/** The URL schemes by which WeChat's SDK checks whether WeChat is installed. */
const WECHAT_SCHEMES = ['weixin', 'weixinULAPI', 'weixinURLParamsAPI']

const withMapApps: ConfigPlugin = (config) =>
  withAndroidManifest(config, (mod) => {
    const intent = MAP_APPS.android.map((scheme) => ({
      action: [{ $: { 'android:name': 'android.intent.action.VIEW' } }],
      data: [{ $: { 'android:scheme': scheme } }],
    }))
    mod.modResults.manifest.queries.push({ intent })
    return mod
  })

/** The push service reads its key from the Android build. Without this entry, the build fails. */
const withPush: ConfigPlugin = (config) =>
  withAppBuildGradle(config, (mod) => {
    const { contents } = CodeGenerator.mergeContents({
      src: mod.modResults.contents,
      newSrc: `        manifestPlaceholders = [JPUSH_APPKEY: "${secret.deepLinkAppKey}", JPUSH_CHANNEL: "developer-default"]`,
      tag: 'push',
      anchor: /defaultConfig {/,
      offset: 1,
      comment: '//',
    })
    mod.modResults.contents = contents
    return mod
  })

const withNativeSettings: ConfigPlugin = (config) => withPush(withMapApps(config))

export default withNativeSettings({
  name: 'Pelura',
  slug: 'pelura',
  version,
  platforms: ['android', 'ios', 'web'],
  icon: './src/assets/icon.png',
  // WeChat and Alipay return to the app by schemes of their own.
  scheme: ['pelura', open.wxPayId, open.aliPayId],
  experiments: { reactCompiler: true, baseUrl: open.routerBase },

  android: {
    package: open.appPackageId,
    versionCode,
    // Packages and the project template request these permissions, but the app doesn't need them.
    blockedPermissions: [
      'android.permission.SYSTEM_ALERT_WINDOW',
      'android.permission.READ_MEDIA_AUDIO',
      'android.permission.READ_MEDIA_IMAGES',
      'android.permission.READ_MEDIA_VIDEO',
      'android.permission.READ_MEDIA_VISUAL_USER_SELECTED',
      'android.permission.ACCESS_BACKGROUND_LOCATION',
      'android.permission.READ_PHONE_STATE',
      'android.permission.GET_TASKS',
    ],
    adaptiveIcon: { foregroundImage: './src/assets/icon.png', backgroundColor: '#1f9e94' },
  },
  ios: {
    bundleIdentifier: open.appPackageId,
    associatedDomains: [`applinks:${new URL(open.universalLink).host}`],
    entitlements: secret.deepLinkAppKey ? { 'aps-environment': 'production' } : {},
    infoPlist: {
      CFBundleDevelopmentRegion: 'zh_CN',
      LSApplicationQueriesSchemes: [...WECHAT_SCHEMES, 'alipays', ...MAP_APPS.ios],
    },
  },
  web: { bundler: 'metro', output: 'single', lang: 'zh-CN', favicon: './src/assets/icon.png' },

  // The app itself checks for updates, and accepts only signed ones.
  runtimeVersion: { policy: 'appVersion' },
  updates:
    build.updatesUrl && build.updatesChannel && build.updatesCertificate
      ? {
          url: build.updatesUrl,
          checkAutomatically: 'ON_ERROR_RECOVERY',
          requestHeaders: { 'expo-channel-name': build.updatesChannel },
          codeSigningCertificate: build.updatesCertificate,
          codeSigningMetadata: { keyid: 'main', alg: 'rsa-v1_5-sha256' },
        }
      : { enabled: false },

  plugins: [
    'expo-asset',
    'expo-font',
    'expo-image',
    'expo-native-wechat',
    'expo-secure-store',
    'expo-video',
    // Home visits are also recorded while the nurse's phone is locked.
    ['expo-audio', { microphonePermission: MICROPHONE, enableBackgroundRecording: true }],
    ['expo-camera', { cameraPermission: CAMERA, microphonePermission: MICROPHONE }],
    [
      'expo-image-picker',
      { photosPermission: PHOTOS, cameraPermission: CAMERA, microphonePermission: MICROPHONE },
    ],
    ['expo-local-authentication', { faceIDPermission: '用于面容登录' }],
    [
      'expo-location',
      {
        locationWhenInUsePermission: '用于填写您所在的位置',
        locationAlwaysPermission: false,
        locationAlwaysAndWhenInUsePermission: false,
        motionUsagePermission: false,
      },
    ],
    [
      'expo-media-library',
      { photosPermission: PHOTOS, savePhotosPermission: '用于将图片保存到相册' },
    ],
    ['expo-navigation-bar', { enforceContrast: false, style: 'dark' }],
    ['expo-screen-orientation', { initialOrientation: 'PORTRAIT' }],
  ],
})
