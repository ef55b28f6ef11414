declare global {
  interface Window {
    /** Set by WeChat when the page is shown inside a mini program. */
    __wxjs_environment?: string
  }
}

const userAgentHas = (pattern: RegExp) => pattern.test(navigator.userAgent)

export const isWeChat = () => userAgentHas(/MicroMessenger/i)
export const isWeapp = () =>
  userAgentHas(/miniprogram/i) || window.__wxjs_environment === 'miniprogram'
export const isWebAndroid = () => userAgentHas(/Android/i)
export const isWebIOS = () => userAgentHas(/iPhone|iPad|iPod/i)
