import { config } from '@/config'

/**
 * Describes the page on which the mobile carrier shows the user's phone number and asks for her consent. The
 * carrier's SDK defines the names of the fields.
 */
export function carrierPage(operator: string, windowHeight: number) {
  /** The page was designed for a window that is 650 points high, below a header of 60 points. */
  const scaled = (y: number) => Math.floor((windowHeight * (y - 60)) / 650)
  return {
    statusBarColor: '#FFFFFF',
    lightColor: true,
    statusBarHidden: false,

    navColor: '#FFFFFF',
    navTextColor: '#333333',
    navText: 'Pelura登录',
    navTextSize: 18,
    navReturnImgPath: 'back_icon',
    webNavColor: '#FFFFFF',
    webNavTextColor: '#333333',
    webNavTextSize: 18,

    logoImgPath: 'ic_launcher',
    logoHidden: true,
    logoWidth: 80,
    logoHeight: 80,
    logoOffsetY: 40,

    numberColor: '#333333',
    numberSize: 36,
    numberFieldOffsetY: scaled(200),
    sloganText: `认证服务由${operator}提供`,
    sloganTextColor: '#B2B2B2',
    sloganTextSize: 13,
    sloganOffsetY: scaled(248),

    logBtnText: '本机号码一键登录',
    logBtnTextColor: '#FFFFFF',
    logBtnTextSize: 15,
    logBtnHeight: 58,
    logBtnMarginLeftAndRight: 30,
    logBtnOffsetY: 340,
    switchAccText: '其他登录方式',
    switchAccTextSize: 15,
    switchAccTextColor: '#666666',
    switchOffsetY: 415,

    checkboxHidden: false,
    // The user has to tick the box herself.
    privacyState: false,
    privacyBefore: '请阅读并同意',
    privacyEnd: '并授权获取本机号码',
    appPrivacyOneName: ' 用户协议 ',
    appPrivacyOneUrl: config.userAgreementUrl,
    appPrivacyTwoName: ' 隐私政策 ',
    appPrivacyTwoUrl: config.privacyPolicyUrl,
    vendorPrivacyPrefix: '《',
    vendorPrivacySuffix: '》',
    privacyTextSize: 12,
    appPrivacyBaseColor: '#4F4F4F',
    appPrivacyColor: '#5B6FFF',
  }
}
