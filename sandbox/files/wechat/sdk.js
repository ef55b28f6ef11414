/*
 * Imitates the script that WeChat offers to the pages in its browser. `wx.calls` lists all calls of the page.
 * To try it in another browser, add "MicroMessenger" to the browser's user agent.
 */
;(() => {
  const calls = []
  const record = (name, request) => calls.push({ name, ...JSON.parse(JSON.stringify(request)) })

  let isConfigured = Promise.resolve(false)

  /** Calls back with the result of `reply`. Without a result, the user has cancelled. */
  const call = (name, reply) => async (request) => {
    record(name, request)
    // A payment has a signature of its own, and works without `config`.
    if (!request.paySign && !(await isConfigured))
      return request.fail({ errMsg: `${name}:permission denied` })
    const answer = await reply(request)
    if (answer) request.success({ errMsg: `${name}:ok`, ...answer })
    else request.cancel({ errMsg: `${name}:cancel` })
  }

  const scan = () => {
    const resultStr = prompt('二维码的内容')
    return resultStr === null ? undefined : { resultStr }
  }

  /** Also notifies the server of a payment. */
  const pay = async ({ package: order }) => {
    if (!confirm('用微信支付？')) return
    if (order) await fetch(`/wechat/pay?${order}`, { method: 'POST' })
    return {}
  }

  window.wx = {
    calls,
    config(settings) {
      record('config', settings)
      isConfigured = Promise.resolve(Boolean(settings.signature))
    },
    ready: (listener) => isConfigured.then((isValid) => isValid && listener()),
    error: (listener) =>
      isConfigured.then((isValid) => isValid || listener({ errMsg: 'config:invalid signature' })),
    updateTimelineShareData: call('updateTimelineShareData', () => ({})),
    updateAppMessageShareData: call('updateAppMessageShareData', () => ({})),
    scanQRCode: call('scanQRCode', scan),
    chooseWXPay: call('chooseWXPay', pay),
    miniProgram: {
      postMessage: (message) => record('postMessage', message),
      redirectTo: (page) => record('redirectTo', page),
    },
  }
})()
