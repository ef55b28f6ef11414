import { Router } from 'express'
import { confirmPayment } from './orders'
import { drawPage } from './pages'

/** Imitates the page of a payment provider that accepts WeChat, Alipay and UnionPay. */
export const fubei = Router()
  .get('/:order', (_, response) => {
    response.send(drawPage('付呗收银台', '<form method="post"><button>确认支付</button></form>'))
  })
  .post('/:order', ({ params }, response) => {
    confirmPayment(params.order)
    response.send(drawPage('付款成功', '<p><a href="/user/order">返回我的订单</a></p>'))
  })
