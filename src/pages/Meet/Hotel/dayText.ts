import dayjs from 'dayjs'

/** A day as guests read it: "05月20日(周一)". */
export const dayText = (day: string) =>
  `${dayjs(day).format('MM月DD日')}(周${'日一二三四五六'[dayjs(day).day()]})`
