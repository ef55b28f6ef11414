/*
 * Stands in for the script with which WeChat serves the pages in its browser. `wx.calls` lists what
 * the page has asked for. To see it at work, let a browser call itself "MicroMessenger".
 */
;(() => {
  const calls = []
  const note = (name, request) => calls.push({ name, ...JSON.parse(JSON.stringify(request)) })

  let settled = Promise.resolve(false)

  /** Answers with what `reply` brings; nothing means that the user cancels. */
  const call = (name, reply) => async (request) => {
    note(name, request)
    // A payment is signed by itself.
    if (!request.paySign && !(await settled))
      return request.fail({ errMsg: `${name}:permission denied` })
    const answer = await reply(request)
    if (answer) request.success({ errMsg: `${name}:ok`, ...answer })
    else request.cancel({ errMsg: `${name}:cancel` })
  }

  const scan = () => {
    const resultStr = prompt('二维码的内容')
    return resultStr === null ? undefined : { resultStr }
  }

  /** The platform, too, hears of a payment. */
  const pay = async ({ package: order }) => {
    if (!confirm('用微信支付？')) return
    if (order) await fetch(`/wechat/pay?${order}`, { method: 'POST' })
    return {}
  }

  window.wx = {
    calls,
    config(settings) {
      note('config', settings)
      settled = Promise.resolve(Boolean(settings.signature))
    },
    ready: (listener) => settled.then((isValid) => isValid && listener()),
    error: (listener) =>
      settled.then((isValid) => isValid || listener({ errMsg: 'config:invalid signature' })),
    updateTimelineShareData: call('updateTimelineShareData', () => ({})),
    updateAppMessageShareData: call('updateAppMessageShareData', () => ({})),
    scanQRCode: call('scanQRCode', scan),
    chooseWXPay: call('chooseWXPay', pay),
    miniProgram: {
      postMessage: (message) => note('postMessage', message),
      redirectTo: (page) => note('redirectTo', page),
    },
  }
})()
