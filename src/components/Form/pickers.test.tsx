import { act, fireEvent, screen } from '@testing-library/react-native'
import { toast } from '../Toast/toasts'
import { Cascader } from './Cascader'
import { DatePicker } from './DatePicker'
import { DatePickerField } from './DatePickerField'
import { FormField } from './FormField'
import { MultiplePicker } from './MultiplePicker'
import { SinglePicker } from './SinglePicker'
import { ROW_HEIGHT } from './sheets/WheelColumn'
import { TimePicker } from './TimePicker'
import { press, renderForm } from './testForm'

const wait = (time: number) => act(async () => jest.advanceTimersByTimeAsync(time))

/** Moves a column of the wheel until a text is in its middle. */
async function turn(column: string, to: string) {
  const scroller = screen.getByLabelText(column)
  const texts = [...scroller.findAllByType('Text' as never)].map(({ props }) => props.children)
  fireEvent.scroll(scroller, {
    nativeEvent: { contentOffset: { y: texts.indexOf(to) * ROW_HEIGHT } },
  })
  await wait(200)
}

beforeEach(() => jest.useFakeTimers({ now: new Date(2026, 4, 20, 9, 30) }))
afterEach(() => wait(1000))

const options = (labels: string) => [...labels].map((label) => ({ label, value: label }))

test('a choice closes the sheet and calls `onChange`', async () => {
  const onChange = jest.fn()
  const dict = [
    { label: '甲', value: 1 },
    { label: '乙', value: 2 },
  ]
  const { stored } = renderForm(
    <FormField name="ward" component={SinglePicker} dict={dict} onChange={onChange} />,
    { values: { ward: '1' } },
  )
  await press('甲')
  await press('乙')
  expect(stored('ward')).toBe(2)
  expect(onChange).toHaveBeenCalledWith(2, dict[1])
  await wait(300)
  expect(screen.queryByText('请选择')).toBeNull()
})

test.each([
  { limits: { multipleMax: 3, multipleMini: 5 }, chosen: '甲乙', message: '请选择3项' },
  { limits: { multipleMini: 2 }, chosen: '甲', message: '至少选择2项' },
  { limits: { multipleMax: 3, multipleMini: 1 }, chosen: '', message: '至少选择1项' },
  { limits: { multipleMax: 2 }, chosen: '甲乙丙', message: '最多可选2项' },
])('choices outside the limits get "$message"', async ({ limits, chosen, message }) => {
  const { stored } = renderForm(
    <FormField
      name="jobs"
      component={MultiplePicker}
      dict={options('甲乙丙丁')}
      placeholder="无"
      {...limits}
    />,
  )
  await press('无')
  for (const job of chosen) await press(job)
  if (!chosen.includes('丙')) await press('确定')
  expect(screen.getByText(message)).toBeTruthy()
  expect(stored('jobs')).toBeUndefined()
})

test('several choices keep their order, which the user can change', async () => {
  const { stored } = renderForm(
    <FormField name="jobs" component={MultiplePicker} dict={options('甲乙丙')} sortable />,
    { values: { jobs: ['丙', 'gone'] } },
  )
  await press('丙')
  await press('甲')
  await press('乙')
  await act(async () => fireEvent.press(screen.getByLabelText('下移 丙')))
  await press('确定')
  expect(stored('jobs')).toEqual(['甲', '丙', '乙'])
})

describe('a cascader', () => {
  const tree = [
    {
      label: '浙江',
      value: '33',
      children: [
        { label: '杭州', value: '01', children: options('甲乙') },
        { label: '宁波', value: '02' },
      ],
    },
    { label: '香港', value: '81' },
  ]

  test('stores the path that its wheel shows', async () => {
    const onChange = jest.fn()
    const { stored } = renderForm(
      <FormField name="place" component={Cascader} options={tree} onChange={onChange} />,
      { values: { place: '33/01/乙' } },
    )
    await press('浙江/杭州/乙')
    await press('确定')
    expect(stored('place')).toBe('33/01/乙')
    await wait(300)
    await press('浙江/杭州/乙')
    await turn('第2级', '宁波')
    await press('确定')
    expect(stored('place')).toBe('33/02')
    expect(onChange).toHaveBeenLastCalledWith(['33', '02'])
  })

  test('shows an error and keeps its value if its options fail to load', async () => {
    const toasts = jest.spyOn(toast, 'show').mockReturnValue(() => {})
    const load = () => Promise.reject({ msg: '网络有误' })
    renderForm(<FormField name="place" component={Cascader} options={load} />, {
      values: { place: '浙江/杭州' },
    })
    await press('浙江/杭州')
    expect(toasts).toHaveBeenCalledWith('网络有误')
    expect(screen.getByText('浙江/杭州')).toBeTruthy()
  })
})

describe('pickers for dates and times', () => {
  test('start within their bounds, and store a date only when the user confirms it', async () => {
    const { stored } = renderForm(
      <FormField
        name="day"
        component={DatePicker}
        minDate="2026/05/28"
        maxDate="2026/06/30"
        placeholder="日期"
      />,
    )
    await press('日期')
    await press('取消')
    expect(stored('day')).toBeUndefined()
    await wait(300)
    await press('日期')
    await press('完成')
    expect(stored('day')).toBe('2026/05/28')
    await wait(300)
    await press('2026/05/28')
    await turn('日', '31')
    await turn('月', '06')
    await turn('月', '05')
    await press('完成')
    expect(stored('day')).toBe('2026/05/31')
    await wait(300)
    await press('2026/05/31')
    await turn('月', '06')
    await press('完成')
    expect(stored('day')).toBe('2026/06/30')
  })

  test('start at the proposed date if the chosen one is too early', async () => {
    const { stored } = renderForm(
      <FormField
        name="day"
        component={DatePicker}
        minDate="2026/05/28"
        proposedDate={new Date(2026, 5, 2)}
      />,
      { values: { day: '2026/05/27' } },
    )
    await press('2026/05/27')
    await press('完成')
    expect(stored('day')).toBe('2026/06/02')
  })

  test('ask for a time only if their format has one', async () => {
    const { stored } = renderForm(
      <>
        <FormField name="short" component={DatePicker} dateType="datetime" placeholder="短" />
        <FormField
          name="long"
          component={DatePicker}
          dateType="datetime"
          dateFormat="yyyy-MM-dd HH:mm"
          placeholder="长"
        />
      </>,
    )
    await press('短')
    expect(screen.queryByLabelText('时')).toBeNull()
    await press('完成')
    await wait(300)
    await press('长')
    await turn('时', '21')
    await press('完成')
    expect([stored('short'), stored('long')]).toEqual(['2026/05/20', '2026-05-20 21:30'])
  })

  test.each(['8:05', '08:05:00'])('read %s as a time', async (value) => {
    const { stored } = renderForm(<FormField name="at" component={TimePicker} />, {
      values: { at: value },
    })
    await press('08:05')
    await turn('分', '10')
    await press('完成')
    expect(stored('at')).toBe('08:10')
  })

  test('accept no time in the past outside a form', async () => {
    const onChange = jest.fn()
    renderForm(
      <DatePickerField mode="datetime" dateFormat="YYYY/MM/DD HH:mm" onChange={onChange} />,
    )
    await press('请选择')
    await turn('日', '21')
    await turn('时', '08')
    await press('完成')
    expect(screen.getByText('2026/05/21 08:30')).toBeTruthy()
    expect(onChange.mock.calls).toEqual([[new Date(2026, 4, 21, 8, 30)]])
    await wait(300)
    await press('2026/05/21 08:30')
    await turn('日', '20')
    await press('完成')
    expect(onChange).toHaveBeenLastCalledWith(new Date(2026, 4, 20, 9, 30))
  })

  test('keep a time within its bounds', async () => {
    const { stored } = renderForm(
      <FormField
        name="at"
        component={TimePicker}
        minTime="10:15"
        maxTime="18:00"
        timeFormat="HH:mm:ss"
      />,
      { values: { at: '12:40' } },
    )
    await press('12:40:00')
    await turn('时', '18')
    await press('完成')
    expect(stored('at')).toBe('18:00')
  })
})
