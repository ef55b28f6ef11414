import { Router } from 'express'
import { confirmPayment } from './orders'

/** Imitates the server of WeChat. `files/wechat/sdk.js` imitates the script that it offers. */
export const weChat = Router()
  .get('/authorize', ({ query }, response) => {
    const back = new URL(String(query.redirect_uri))
    back.searchParams.set('code', 'SAMPLE')
    back.searchParams.set('state', String(query.state))
    response.redirect(back.href)
  })
  .post('/pay', ({ query }, response) => {
    confirmPayment(String(query.prepay_id))
    response.sendStatus(204)
  })
