import { getDocType, getFileType } from './docType'
import { validators } from './validators'

type Test = (value: unknown) => boolean

test.each<[keyof typeof validators, unknown[], unknown[]]>([
  [
    'email',
    ['wang.fang@mail.pelura.com', 'a-b+ward@pelura.cn'],
    ['wang@', '@b.cn', 'a@b', 'a@-b.cn', 'a..b@b.cn', '写信到 a@b.cn', 'a@b.cn 即可'],
  ],
  ['url', ['https://a.cn/b?c=1', '见 http://a.cn。'], ['a.cn', 'ftp://a.cn', 'https://a']],
  ['mobile', ['13800138000', 19900138000], ['12800138000', '138001380001', ' 13800138000']],
  ['landline', ['010-88886666', '0571-8888666-123'], ['88886666']],
  [
    'idCard',
    ['11010119900131001X'],
    ['11010119900131001x', '110101199001320011', '110101199013010011'],
  ],
  [
    'carNo',
    ['京A12345', '粤B1234学', '沪AD12345', '沪A12345F'],
    ['京A1234', '京I1234O5', '京A1234567', undefined],
  ],
  [
    'taxId',
    [15, 17, 18, 20].map((length) => '9A'.repeat(10).slice(0, length)),
    ['91110000MA01ABCD', '91110000MA01ABCDEFG', '91110000ma01abcde1', ''],
  ],
  ['date', ['2024-02-01', '2024/02/01 08:30'], ['明天', undefined]],
  ['dateISO', ['2024-2-1', '2024/12/31'], ['2024-13-01', '2024-02-01 08:30']],
  ['number', ['-1.5', '.5', '3.', 7], ['1,5', '', undefined]],
  ['code', ['123456'], ['12345a', '1234567']],
  ['amount', ['1,234.50', '0.5'], ['0', '012', '1.234']],
  ['chinese', ['护士'], ['护士a', '']],
  ['letter', ['aZ', ''], ['a1']],
  ['enOrNum', ['a1', ''], ['a_1']],
  [
    'isEmpty',
    [undefined, null, ' \n', false, 0, Number.NaN, [], {}],
    ['0', true, 1, [0], { a: 0 }, () => 1, new Date()],
  ],
  ['object', [{}], [[], null, new Date(), '{}']],
  ['jsonString', ['[]', '{"a":1}'], ['null', '1', '{a', { a: 1 }]],
])('%s accepts only valid values', (name, passing, failing) => {
  const check = validators[name] as Test
  expect(passing.filter((value) => !check(value))).toEqual([])
  expect(failing.filter(check)).toEqual([])
})

test('a range includes its bounds, and a code may have another length', () => {
  expect([1, 3, 4].map((value) => validators.range(value, [1, 3]))).toEqual([true, true, false])
  expect(validators.rangeLength('1234', [1, 3])).toBe(false)
  expect(validators.code('1234', 4)).toBe(true)
})

test.each([
  ['/files/报告.v2.PDF', 'PDF'],
  ['a.jpeg', 'Image'],
  ['a.docx', 'Word'],
  ['a.constructor', 'constructor'],
  ['Questionnaire', 'questionnaire'],
  ['a.', false],
  ['', false],
])('getDocType finds the kind of %s: %s', (name, kind) => {
  expect(getDocType(name)).toBe(kind)
})

test.each([
  ['a.b.docx', 'Word'],
  ['clip.webm', 'AUDIO'],
  ['IMG_1.HEIC', 'IMAGE'],
  ['archive.ZIP', 'zip'],
  [undefined, false],
])('getFileType finds the kind of %s: %s', (name, kind) => {
  expect(getFileType(name)).toBe(kind)
})
