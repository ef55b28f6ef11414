import { Router } from 'express'
import { settle } from './orders'

/** WeChat's own site. `files/wechat/sdk.js` is the script that it serves. */
export const weChat = Router()
  .get('/authorize', ({ query }, response) => {
    const back = new URL(String(query.redirect_uri))
    back.searchParams.set('code', 'SAMPLE')
    back.searchParams.set('state', String(query.state))
    response.redirect(back.href)
  })
  .post('/pay', ({ query }, response) => {
    settle(String(query.prepay_id))
    response.sendStatus(204)
  })
