import { Router } from 'express'

const place = {
  address: '浙江省杭州市西湖区文三路 90 号',
  address_component: {
    nation: '中国',
    province: '浙江省',
    city: '杭州市',
    district: '西湖区',
    street: '文三路',
    street_number: '文三路 90 号',
  },
  pois: [{ title: '东部软件园' }],
}

/** Imitates the map service. It returns the same address for every position. */
export const map = Router().get('/ws/geocoder/v1/', ({ query }, response) => {
  const answer = { status: 0, result: place }
  // The web build loads the response as a script, because the real map service is on another site.
  if (query.output === 'jsonp') response.jsonp(answer)
  else response.json(answer)
})
