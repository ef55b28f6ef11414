/*
 * Creates the sample home visits of a nurse and lists the services that nurses offer.
 * `newCareOrders` turns each row of `samples` into a full order, whose id and dates follow from
 * the row's position and whose forms are named by their keys in `careForms`.
 */
import dayjs from 'dayjs'
import type { CareOrder, ServiceStatus } from '@/services/plus/types'
import { cover, icon } from '../pictures'

/** All patients live at the same place. The map service returns its address for every position. */
const homePlace = { latitude: 30.27, longitude: 120.13 }

/**
 * The fields in `more` are applied last and so replace the general values of an order.
 */
type Sample = [
  status: ServiceStatus,
  patientName: string,
  serviceName: string,
  address: string,
  orderEarnings: number,
  more?: CareOrder,
]

/**
 * Other code depends on some rows. sandbox/care.ts cancels the visit of 陈阿婆 by the patient's name,
 * and counts a completed visit with a `rating` as already withdrawn. That leaves the visit of 孙桂兰
 * as the one whose earnings can be withdrawn from the start.
 */
const samples: Sample[] = [
  [
    ...(['WAIT', '王建国', 'PICC 换药', '云州市中山路 18 号 3 幢 502 室', 98] as const),
    { serviceNotice: '王建国的订单即将超时，请在两小时内确认是否接单。', multipleAddress: 'Y' },
  ],
  ['WAIT', '李秀英', '伤口护理', '云州市文昌街 77 号', 86.5],
  ['CONFIRM', '陈阿婆', '留置导尿护理', '云州市东湖大道 56 号', 110],
  ['ARRIVE', '赵大爷', '压疮护理', '云州市学院路 200 号', 132, { pmhVerifyStatus: 'Y' }],
  ['COMPLETE', '孙桂兰', '鼻饲护理', '云州市滨河路 9 号', 120.5],
  ['COMPLETE', '周伯', '造口护理', '云州市和平路 26 号', 105, { rating: '{"patientAttitude":5}' }],
  ['REJECT', '吴奶奶', '伤口护理', '云州市北环路 108 号', 86],
  ['CANCEL', '郑老师', '产后护理', '云州市建设路 1 号', 150],
]

/** A week of visits, with at least one in every state. */
export const newCareOrders = (): CareOrder[] =>
  samples.map(([serviceStatus, patientName, serviceName, address, orderEarnings, more], i) => {
    // The visits run backwards in time, one per day: row 0 is in two days, row 2 today and row 7
    // five days ago. States that lie in the past therefore belong further down in `samples`.
    const start = dayjs()
      .startOf('hour')
      .add(2 - i, 'day')
    // A visit that the nurse hasn't accepted starts with a masked phone number.
    const isNew = serviceStatus === 'WAIT'
    // Each call has to create new objects: sandbox/care.ts changes their state and remembers them
    // by identity. The ids start at 1 for every nurse, so an order can be found by its id only
    // among the orders of one nurse.
    return {
      id: `${i + 1}`,
      orderDocNo: `HL2026${1001 + i}`,
      serviceStatus,
      patientName,
      serviceName,
      address,
      orderEarnings,
      ...homePlace,
      wishServiceTime: start.format('YYYY/MM/DD HH:mm:ss'),
      wishServiceTimeEnd: start.add(90, 'minute').format('YYYY/MM/DD HH:mm:ss'),
      orderDate: start.subtract(2, 'day').format('YYYY-MM-DD HH:mm:ss'),
      patientPhone: isNew ? '138****0000' : '13800009999',
      serviceInfo:
        '请携带护士执业证书和身份证。\n按约定时间到达，进门后洗手并穿戴鞋套。\n操作前核对患者信息和医嘱，操作后妥善处理医疗废物。',
      introduce: '近期行动不便，需要上门护理。家中有一位家属陪同。',
      introduceFile: JSON.stringify([{ url: cover('clipboard', i) }]),
      collectFormId: 'reservation',
      collectInfo: '{"state":"需协助","tubes":["PICC"],"wish":"请提前电话联系"}',
      assessmentFromId: 'assessment',
      nursingRecordFromId: 'record',
      productIds: i ? '' : '1,2',
      pmhImageUrl: '[{"url":"{site}/pictures/guide.png"},{"url":"{site}/pictures/share.png"}]',
      pmhAttachUrl: '[{"url":"{site}/documents/guide.pdf","name":"出院小结.pdf"}]',
      pmhRemark: '对青霉素过敏',
      activityEarnings: i % 3 ? 0 : 10,
      insuranceUrl: '/policy',
      createBy: `C${i + 1}`,
      serverAddressId: `A${i + 1}`,
      ...(serviceStatus === 'COMPLETE' && {
        nurseRecord: '{"care":"按医嘱完成护理，过程顺利。","advice":"保持局部清洁干燥。"}',
        beforeNurseRecord: `{"imageUrl":[{"url":"${cover('clipboard', 3)}"}],"remark":"管路通畅","datetime":"${start.format('YYYY-MM-DD HH:mm')}"}`,
      }),
      ...more,
    }
  })

/**
 * The order matters: sandbox/care.ts takes the first three names as the skills of a certified
 * nurse.
 */
export const careServices = [
  ['伤口护理', 'shield'],
  ['造口护理', 'clipboard'],
  ['PICC 换药', 'drip'],
  ['鼻饲护理', 'lungs'],
  ['压疮护理', 'heart'],
  ['产后护理', 'people'],
] as const

/**
 * The position of a service serves as the tone of its icon.
 */
export const serviceColumns = careServices.map(([columnName, symbol], tone) => ({
  columnName,
  iconUrl: icon(symbol, tone),
}))
