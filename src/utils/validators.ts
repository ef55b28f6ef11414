import dayjs from 'dayjs'
import { getJsonParse } from './json'

const matches = (pattern: RegExp) => (value: unknown) => pattern.test(String(value ?? ''))

/** Whether a value is a plain object, and no list or date. */
const isRecord = (value: unknown): value is object =>
  Object.prototype.toString.call(value) === '[object Object]'

function isEmpty(value: unknown): boolean {
  if (typeof value === 'string') return /^[ \t\r\n]*$/.test(value)
  if (Array.isArray(value)) return value.length === 0
  if (isRecord(value)) return Object.keys(value).length === 0
  return !value
}

export const validators = {
  /** 8 to 16 characters with a digit, a capital and a small letter. */
  password: matches(/^(?=.*\d)(?=.*[A-Z])(?=.*[a-z]).{8,16}$/),

  email: matches(/^[\w!#$%&'*+/=?^`{|}~-]+(\.[\w!#$%&'*+/=?^`{|}~-]+)*@\w[\w-]*(\.\w[\w-]*)+$/),
  /** Also accepts a longer text that contains an address. */
  url: matches(/https?:\/\/[\w-]+\.[\w-]/),
  mobile: matches(/^1[3-9]\d{9}$/),
  landline: matches(/^\d{3,4}-\d{7,8}(-\d{3,4})?$/),
  idCard: matches(/^[1-9]\d{5}[1-9]\d{3}(0\d|1[0-2])([0-2]\d|3[01])\d{3}[\dX]$/),
  /** Plates have seven characters, those of electric cars eight. */
  carNo: matches(
    /^[京津沪渝冀豫云辽黑湘皖鲁新苏浙赣鄂桂甘晋蒙陕吉闽贵粤青藏川宁琼使领A-Z][A-Z]([A-HJ-NP-Z\d]{4}[A-HJ-NP-Z\d挂学警港澳]|\d{5}[DF]|[DF][A-HJ-NP-Z\d]\d{4})$/,
  ),

  taxId: matches(/^([A-Z\d]{15}|[A-Z\d]{17,18}|[A-Z\d]{20})$/),

  date: (value: unknown) => dayjs(String(value)).isValid(),
  dateISO: matches(/^\d{4}[/-](0?[1-9]|1[012])[/-](0?[1-9]|[12]\d|3[01])$/),

  number: matches(/^[+-]?(\d+\.?\d*|\.\d+|\d\.\d+e\+\d+)$/),
  digits: matches(/^\d+$/),
  code: (value: unknown, length = 6) => validators.digits(value) && String(value).length === length,
  /** An amount in yuan, such as "1,200.50". "0" is invalid, but "0.00" is accepted. */
  amount: matches(/^[1-9]\d*(,\d{3})*(\.\d{1,2})?$|^0\.\d{1,2}$/),
  range: (value: number, [least, most]: [number, number]) => least <= value && value <= most,
  rangeLength: ({ length }: ArrayLike<unknown>, bounds: [number, number]) =>
    validators.range(length, bounds),

  chinese: matches(/^[\u4e00-\u9fa5]+$/),
  letter: matches(/^[a-zA-Z]*$/),
  enOrNum: matches(/^[0-9a-zA-Z]*$/),
  contains: (value: string | readonly unknown[], part: unknown) =>
    (value as readonly unknown[]).includes(part),

  isEmpty,
  empty: isEmpty,
  object: isRecord,
  array: Array.isArray,
  jsonString: (value: unknown) => getJsonParse(value) !== undefined,
}
