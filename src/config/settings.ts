import { existsSync, readFileSync } from 'node:fs'
import { join } from 'node:path'
import { parseEnv } from 'node:util'
import { version } from '../../package.json'
import { type Format, list, optional, text, withTestVariant } from './formats'
import { boothGroupings, hotelOffer } from './meetings'

/** A placeholder in the bundle. `index.ts` replaces it with the address of the site. */
const SITE = '{site}'
const origin = text('the address of a site, such as https://host', /^https?:\/\/[^\s/?#"\\]+$/)
const link = text('an address, such as https://host/path', /^(https?|wss?):\/\/[^\s"\\]+$/)
const address: Format<string> = {
  expected: `${link.expected}, or /path on the site of PELURA_DOMAIN`,
  read: (value) => (/^\/[^\s"\\]*$/.test(value) ? SITE + value : link.read(value)),
}
const wechatId = text('"wx" and 16 hexadecimal digits', /^wx[0-9a-f]{16}$/)
const phone = text('a phone number, such as 010-12345678', /^[\d-]{5,}$/)
const account = text('a hospital code of letters and digits', /^\w+$/)
const digits = text('digits', /^\d+$/)
const recordId = text('32 hexadecimal digits', /^[0-9a-f]{32}$/)
const id = text('an id of letters and digits', /^\w+$/)
const words = text('a text', /\S/)
const base64 = text('a base64 text', /^[\w+/]+=*$/)

/**
 * The settings that differ between deployments. `commentApi` here is PELURA_COMMENT_API in `.env.example`,
 * which explains it.
 */
const table = {
  /** In every bundle. Anyone can read the bundle of the web build. */
  open: {
    api: withTestVariant(address),
    commentApi: address,
    wss: address,
    routerBase: optional(text('a path, such as /app', /^(\/[\w.-]+)+$/)),

    appid: wechatId,
    authUrl: address,
    wechatSdkUrl: address,
    wxPayId: wechatId,
    aliPayId: text('"alipay" and 16 digits', /^alipay\d{16}$/),
    appPackageId: text('a package name, such as com.company.app', /^[a-z]\w*(\.[a-z]\w*)+$/),
    universalLink: text('an address that ends in "/"', /^https:\/\/[^\s"\\]+\/$/),
    deepLinkUrl: address,

    botApi: address,
    botRelay: address,
    botId: text('19 digits', /^\d{19}$/),
    speechAppId: withTestVariant(text('10 digits', /^\d{10}$/)),
    speechHotwordId: withTestVariant(recordId),

    mapApi: address,
    mapKey: text(
      'six groups of five upper-case letters or digits, joined by "-"',
      /^([0-9A-Z]{5}-){5}[0-9A-Z]{5}$/,
    ),
    officeViewerUrl: address,
    userAgreementUrl: address,
    privacyPolicyUrl: address,
    vipIntroduceUrl: address,
    appDownloadUrl: address,
    goodsDownloadUrl: address,
    developerUrl: address,
    contributionUrl: address,
    journalQueryUrl: address,
    shareUrl: address,
    defaultAvatarUrl: address,
    guideCoverUrl: address,
    bridgeOrigins: list(origin),
    scoreHospitals: list(account),
    scheduleHospitals: list(account),

    meetThemeUrl: address,
    oldSiteMeetId: optional(recordId),
    payNoticeMeetId: optional(id),
    payNoticeUrl: optional(address),
    hotelOffer,
    featuredLiveId: optional(id),
    boothGroupings,

    campaignShareUrl: address,
    campaignRules: words,
    campaignDeadline: words,
    promoterGuideUrl: address,

    certStation: words,
    certStationBranch: digits,
    depositFormId: recordId,

    applicationShareUrl: address,
    positionShareUrl: address,
    qualityControlHospital: optional(account),
    pfdiFollowUpPage: address,

    contactEmail: text('a mail address', /^\S+@\S+$/),
    contactHotline: phone,
    contactSupport: phone,
    contactQq: digits,
  },
  /** In the installed apps only. */
  secret: {
    botToken: text('68 letters, digits or "_"', /^\w{68}$/),
    speechSecretId: withTestVariant(text('36 letters or digits', /^\w{36}$/)),
    speechSecretKey: withTestVariant(text('32 letters or digits', /^\w{32}$/)),
    oneClickKeyAndroid: base64,
    oneClickKeyIos: base64,
    deepLinkAppKey: optional(text('24 hexadecimal digits', /^[0-9a-f]{24}$/)),
  },
  /** For the build itself. Only `domain` also gets into the apps' JavaScript. */
  build: {
    domain: withTestVariant(origin),
    updatesUrl: optional(link),
    updatesChannel: optional(text('a name', /\S/)),
    updatesCertificate: optional(text('the path of a certificate', /\S/)),
  },
}

type Values<Formats> = {
  [Name in keyof Formats]: Formats[Name] extends Format<infer T> ? T : never
}
export type OpenSettings = Values<typeof table.open> & { version: string }
export type SecretSettings = Values<typeof table.secret>

type Environment = Record<string, string | undefined>

const readFile = (name: string): Environment =>
  parseEnv(readFileSync(join(__dirname, '../..', name), 'utf8'))

/** The settings for the local platform that `npm start` runs. */
export const readSample = () => readFile('.env.example')

/** Environment variables override those of `.env`. Without that file, the sample settings are used. */
function readEnvironment(): Environment {
  const hasFile = existsSync(join(__dirname, '../../.env'))
  return { ...(hasFile ? readFile('.env') : readSample()), ...process.env }
}

/** Throws one error that names every setting that is missing or wrong. */
export function readSettings(environment = readEnvironment()) {
  const testPrefix = environment.PELURA_ENV === 'development' ? 'TEST_' : ''
  const faults: string[] = []

  function readAll<Formats extends Record<string, Format<unknown>>>(
    formats: Formats,
    secret = false,
  ) {
    const values = Object.entries(formats).map(([name, format]) => {
      const variable = `PELURA_${format.hasTestVariant ? testPrefix : ''}${name.replace(/[A-Z]/g, '_$&').toUpperCase()}`
      const given = environment[variable] ?? ''
      const value = format.read(given)
      if (value === undefined) {
        const state = !given ? 'is missing' : secret ? 'is wrong' : `is "${given}"`
        faults.push(`  ${variable} ${state}; it should be ${format.expected}`)
      }
      return [name, value]
    })
    return Object.fromEntries(values) as Values<Formats>
  }

  const settings = {
    open: readAll(table.open),
    secret: readAll(table.secret, true),
    build: readAll(table.build),
  }
  if (faults.length) {
    const error = new Error(`Settings to mend; .env.example explains them:\n${faults.join('\n')}`)
    // The names of the settings are enough: the stack trace only leads through the bundler.
    error.stack = error.message
    throw error
  }
  return settings
}

/** Sets the environment variables that the bundler writes into the code, and that the tests read. */
export function publishSettings({ open, secret, build } = readSettings()) {
  const variables = {
    EXPO_PUBLIC_SITE: build.domain,
    EXPO_PUBLIC_SETTINGS: JSON.stringify({ version, ...open }),
    EXPO_PUBLIC_SECRETS: JSON.stringify(secret),
  }
  Object.assign(process.env, variables)
  return variables
}
