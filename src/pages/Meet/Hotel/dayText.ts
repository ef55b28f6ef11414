import dayjs from 'dayjs'

/** Returns a text such as "05月20日(周一)". */
export const dayText = (day: string) =>
  `${dayjs(day).format('MM月DD日')}(周${'日一二三四五六'[dayjs(day).day()]})`
