import { act, fireEvent, screen } from '@testing-library/react-native'
import { CheckBoxGroup } from './CheckBoxGroup'
import { FormField } from './FormField'
import { Input } from './Input'
import { MultiplePicker } from './MultiplePicker'
import { RadioGroup } from './RadioGroup'
import { SingleLink } from './SingleLink'
import { SliderField } from './SliderField'
import { TagSelect } from './TagSelect'
import { press, renderForm } from './testForm'

beforeEach(() => jest.useFakeTimers())
afterEach(() => act(async () => jest.advanceTimersByTimeAsync(1000)))

test('a number field stores a number, and shows the typed text until it loses the focus', () => {
  const { stored } = renderForm(
    <FormField
      name="temperature"
      component={Input}
      label="体温"
      keyboardType="numeric"
      valueType="number"
      maxlength={10}
    />,
  )
  const box = screen.getByLabelText('体温')
  const type = (text: string) => {
    fireEvent.changeText(box, text)
    return [box.props.value, stored('temperature')]
  }
  expect(screen.getByText('0/10')).toBeTruthy()
  expect(['1', '1.', '1.0', '1.05', '12a.3.4', ''].map(type)).toEqual([
    ['1', 1],
    ['1.', '1.'],
    ['1.0', 1],
    ['1.05', 1.05],
    ['12.34', 12.34],
    ['', ''],
  ])
  type('1.0')
  fireEvent(box, 'blur')
  expect(box.props.value).toBe('1')
})

test('an e-mail address is stored without the space that keyboards add after it', () => {
  const { stored } = renderForm(
    <FormField name="email" component={Input} label="邮箱" inputMode="email" />,
  )
  fireEvent.changeText(screen.getByLabelText('邮箱'), 'lin@example.com ')
  expect(stored('email')).toBe('lin@example.com')
})

test('a wrong field shows its error until the user changes it', async () => {
  const mistakes = { name: '请输入姓名', pain: '请选择疼痛评分' }
  const onSubmit = jest.fn()
  const { submit } = renderForm(
    <>
      <FormField name="name" component={Input} label="姓名" />
      <FormField name="pain" component={SliderField} />
    </>,
    { mistakes, onSubmit },
  )
  fireEvent(screen.getByLabelText('姓名'), 'blur')
  expect(screen.queryByRole('alert')).toBeNull()
  await submit()
  for (const mistake of Object.values(mistakes)) expect(screen.getByText(mistake)).toBeTruthy()
  fireEvent.changeText(screen.getByLabelText('姓名'), '王')
  expect(screen.getAllByRole('alert')).toEqual([screen.getByText(mistakes.pain)])
  expect(onSubmit).not.toHaveBeenCalled()
})

test("a form can't be changed while it is being sent", async () => {
  let answer = () => {}
  const onSubmit = () => new Promise<void>((resolve) => (answer = resolve))
  const { submit, stored } = renderForm(
    <FormField name="temperature" component={Input} label="体温" />,
    { values: { temperature: '39.5' }, onSubmit },
  )
  await submit()
  const box = screen.getByLabelText('体温')
  fireEvent.changeText(box, '36.5')
  expect([box.props.value, stored('temperature')]).toEqual(['39.5', '39.5'])
  await act(async () => answer())
  fireEvent.changeText(box, '36.5')
  expect(stored('temperature')).toBe('36.5')
})

test('a link to a page with options shows the label of the chosen one', () => {
  const link = (name: string) => (
    <FormField
      name={name}
      component={SingleLink}
      placeholder={`请选择${name}`}
      onPress={() => {}}
    />
  )
  renderForm(
    <>
      {link('a')}
      {link('b')}
      {link('c')}
    </>,
    {
      values: { a: { label: 'A', value: 1 }, b: '', c: 5 },
    },
  )
  for (const text of ['A', '请选择b', '请选择c']) expect(screen.getByText(text)).toBeTruthy()
})

const tree = [
  {
    label: '有过敏史',
    value: 'Y',
    children: ['青霉素', '头孢'].map((label) => ({ label, value: label })),
  },
  { label: '无过敏史', value: 'N' },
]

test('checkboxes keep the order of the choices, and at most one sub-option of each option', async () => {
  const { stored } = renderForm(
    <FormField name="allergy" component={CheckBoxGroup} dict={tree} />,
    { values: { allergy: ['N'] } },
  )
  await press('有过敏史')
  await press('青霉素')
  expect(stored('allergy')).toEqual(['N', '青霉素'])
  await act(async () => jest.advanceTimersByTimeAsync(300))
  await press('青霉素')
  await press('头孢')
  await press('无过敏史')
  expect(stored('allergy')).toEqual(['头孢'])
})

test('fields with choices match numbers with texts, and an empty answer chooses nothing', async () => {
  const dict = ['无', '轻', '重'].map((label, value) => ({ label, value }))
  const { stored } = renderForm(
    <>
      <FormField name="typed" component={RadioGroup} dict={dict} />
      <FormField name="empty" component={RadioGroup} dict={dict} />
      <FormField name="ticked" component={CheckBoxGroup} dict={dict} />
      <FormField name="picked" component={MultiplePicker} dict={dict} />
    </>,
    { values: { typed: '2', empty: '', ticked: ['2'], picked: ['1', '2'] } },
  )
  expect(screen.getByText('轻、重')).toBeTruthy()
  await act(async () =>
    fireEvent.press(screen.getByRole('checkbox', { name: '重', checked: true })),
  )
  expect(stored('ticked')).toEqual([])
  expect(screen.getAllByRole('radio', { checked: true })).toEqual([
    screen.getByRole('radio', { name: '重', checked: true }),
  ])
})

test('the tag "全部" is never chosen together with others', async () => {
  const options = ['全部', 'A', 'B', 'C'].map((label) => ({ label, value: label }))
  const { stored } = renderForm(<FormField name="tags" component={TagSelect} options={options} />, {
    values: { tags: ['A', 'B'] },
  })
  const chosen = []
  for (const tag of ['全部', 'C', 'A', '全部', '全部']) {
    await press(tag)
    chosen.push(stored('tags'))
  }
  expect(chosen).toEqual([['全部'], ['C'], ['C', 'A'], ['全部'], []])
})
