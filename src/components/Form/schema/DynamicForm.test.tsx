/*
 * Renders `DynamicForm` inside a real `Form`, store and `PanelHost`, and checks it through what
 * the user sees and what the form holds. Each test describes its items as the server would, opens
 * them with `open`, types or presses, and then compares the screen with `answers()`. The cases
 * cover computed and hidden items, re-rendering, faulty items, unusual names, read-only display
 * and options fetched from the server. Those last tests queue their replies before the step that
 * triggers the request.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { createForm } from 'final-form'
import { Text } from 'react-native'
import { Provider } from 'react-redux'
import { updateToken } from '@/services/auth'
import type { Answers, FormItem, FormSchema } from '@/services/formRecord'
import { store } from '@/store'
import { PanelHost } from '../../Modal/PanelHost'
import { Form } from '../Form'
import type { FormFieldProps } from '../field'
import { press } from '../testForm'
import { DynamicForm } from './DynamicForm'
import type { CustomSlots } from './fields'

/**
 * The name doubles as the label, so the tests can find a field on the screen by its name.
 */
const item = (name: string, more: Partial<FormItem> = {}): FormItem => ({
  name,
  type: 'input',
  label: name,
  ...more,
})

/**
 * The initial values go to `createForm` directly, so no draft is involved here.
 */
function open(schema: FormSchema, customSlot?: CustomSlots) {
  const form = createForm<Answers>({ onSubmit() {}, initialValues: schema.initialValues ?? {} })
  render(
    <Provider store={store}>
      <Form form={form} onSubmit={() => {}}>
        {() => (
          <DynamicForm
            formData={schema.form}
            relatedList={schema.relatedList}
            form={form}
            customSlot={customSlot}
          />
        )}
      </Form>
      <PanelHost />
    </Provider>,
  )
  // A function rather than a value, because the form's state is replaced with each change and must
  // be read afresh.
  return { answers: () => form.getState().values }
}

const type = (label: string, text: string) =>
  fireEvent.changeText(screen.getByLabelText(label), text)

test('computed items keep typed text until an answer that they depend on changes', () => {
  const { answers } = open({
    form: [
      item('a', { inputType: 'number', valueType: 'number' }),
      item('b', { valueExpr: 'a * 2' }),
      item('c', { valueExpr: 'b + 1' }),
      item('bad', { valueExpr: 'a *' }),
      item('stored', { valueExpr: 'a' }),
    ],
    initialValues: { a: 1, bad: 'kept', stored: 'text' },
  })
  // With a = 1, b is 1 * 2 = 2 and c is 2 + 1 = 3. The formula "a *" can't be evaluated, so `bad`
  // keeps its value, and `stored` keeps its initial text although its formula would give 1.
  expect(answers()).toEqual({ a: 1, b: 2, c: 3, bad: 'kept', stored: 'text' })
  // Typing into a computed item overrides it and still updates the items that depend on it: the
  // text "9" counts as a number, so c becomes 10.
  type('b', '9')
  expect(answers()).toMatchObject({ a: 1, b: '9', c: 10 })
  // A change of a replaces the typed 9: b is 3 * 2 = 6, and c follows with 7.
  type('a', '3')
  expect(answers()).toMatchObject({ a: 3, b: 6, c: 7, bad: 'kept' })
})

test('an item that is hidden and shown again keeps its answer', () => {
  const { answers } = open({
    form: [item('sex'), item('weeks')],
    relatedList: { weeks: { sex: '女' } },
    initialValues: { sex: '女', weeks: '' },
  })
  type('weeks', '12')
  // `weeks` is shown only while `sex` equals 女, so this hides it, and typing 女 again brings it
  // back.
  type('sex', '男')
  expect(screen.queryByLabelText('weeks')).toBeNull()
  type('sex', '女')
  expect(screen.getByLabelText('weeks').props.value).toBe('12')
  expect(answers().weeks).toBe('12')
})

/**
 * Collects the label of each slot that renders, in order, so that a test can tell which ones a
 * keystroke reached.
 */
const drawn: string[] = []

function Slot({ label = '', input }: FormFieldProps) {
  drawn.push(label)
  return <Text>{`${label} ${input.value}`}</Text>
}

test('typing re-renders only the field itself and the items that depend on it', () => {
  const slot = (name: string, valueExpr?: string) =>
    item(name, { type: 'slot', slotName: 'OWN', valueExpr })
  open(
    { form: [item('a'), slot('twice', 'a * 2'), slot('other')], relatedList: { other: {} } },
    { OWN: Slot },
  )
  // Forgets the first rendering, which draws both slots.
  drawn.length = 0
  type('a', '4')
  // `other` doesn't use a, so it must not appear here. An unstable callback or item passed down
  // from the form could make it render again.
  expect(drawn).toEqual(['twice'])
  expect(screen.getByText('twice 8')).toBeTruthy()
})

test("an item that is set up wrongly doesn't break the rest of the form", () => {
  // React logs errors that a boundary catches, which would clutter the test output.
  jest.spyOn(console, 'error').mockImplementation(() => {})
  const { answers } = open(
    {
      form: [
        item('mood', { type: 'radio' }),
        item('hidden'),
        item('egg', { valueExpr: 'hen + 1' }),
        item('hen', { valueExpr: 'egg + 1' }),
        item('crash', { type: 'slot', slotName: 'CRASH' }),
        item('unknown', { type: 'slot', slotName: 'NOBODY' }),
        item('last'),
      ],
      relatedList: { '@expr': { hidden: 'last ==' } },
    },
    {
      CRASH: () => {
        throw new Error('broken')
      },
    },
  )
  expect(screen.getAllByText('此项设置有误，无需填写')).toHaveLength(2)
  // The condition "last ==" can't be evaluated, and such an item stays hidden.
  expect(screen.queryByLabelText('hidden')).toBeNull()
  // `egg` and `hen` depend on each other. Typing must still finish and reach the answers.
  type('last', 'typed')
  expect(answers().last).toBe('typed')
})

test('a field name may contain dots and brackets, and a cascader may start with an empty list', () => {
  // final-form normally reads such names as paths: "bed[0]" would be the first entry of a list
  // called bed. Here each must remain one flat key, as in the initial values.
  const names = ['体温.晨', 'bed[0]', 'say "]"']
  const { answers } = open({
    form: [
      ...names.map((name) => item(name)),
      item('place', {
        type: 'cascader',
        placeholder: '地区',
        options: [{ label: 'A', value: 'A' }],
      }),
    ],
    initialValues: { '体温.晨': '36', place: [] },
  })
  expect(screen.getByLabelText('体温.晨').props.value).toBe('36')
  for (const name of names) type(name, 'typed')
  expect(answers()).toEqual({
    ...Object.fromEntries(names.map((name) => [name, 'typed'])),
    place: [],
  })
  // An empty list counts as no choice, so the placeholder is shown.
  expect(screen.getByText('地区')).toBeTruthy()
})

test('a slider may end at 0, and its limits may be numbers or texts', () => {
  // The limit 0 is falsy and must not be taken for a missing one. The text "-5" has to arrive as a
  // number, and an empty step must do no harm.
  open({ form: [item('sedation', { type: 'slider', min: '-5', max: 0, step: '' })] })
  expect(screen.getByLabelText('sedation')).toHaveAccessibilityValue({ min: -5, max: 0 })
})

test('read-only items show the labels of the chosen options', () => {
  const options = [
    { label: '有过敏史', value: 'Y', children: [{ label: '青霉素', value: 'P' }] },
    { label: '无', value: 'N' },
  ]
  // The answer "P" belongs to an option nested under "Y", so its label is found only if nested
  // options are searched too.
  const shown = { options, readOnly: true }
  open({
    form: [
      item('one', { ...shown, type: 'radio' }),
      item('several', { ...shown, type: 'checkbox' }),
      item('path', { ...shown, type: 'cascader' }),
      item('gone', { ...shown, type: 'picker' }),
    ],
    initialValues: { one: 'P', several: ['P'], path: 'Y/P', gone: '花粉' },
  })
  // Once for the radio item and once for the checkbox item. The cascader's text contains the label
  // too, but doesn't equal it.
  expect(screen.getAllByText('青霉素')).toHaveLength(2)
  expect(screen.getByRole('checkbox', { checked: true })).toHaveTextContent('青霉素')
  // The path "Y/P" is shown by its labels, and a value without an option is shown as it is.
  for (const text of ['有过敏史/青霉素', '花粉']) expect(screen.getByText(text)).toBeTruthy()
})

describe('options from the server', () => {
  // `label` and `value` name the properties of each record that serve as the option's text and
  // answer: the ward below becomes 儿科 with the answer 7.
  const action = { url: '/wards', method: 'get', label: 'title', value: 'id' }
  const server = jest.spyOn(globalThis, 'fetch')
  // Queues one reply for the next request. Replies are used up in the order in which they were
  // queued.
  const answer = (reply: object) =>
    server.mockImplementationOnce(async () => new Response(JSON.stringify(reply)))
  const wards = { code: 0, data: [{ id: 7, title: '儿科' }] }
  const refusal = { code: 1, msg: '系统繁忙' }

  test('are loaded again after a sign-in, and what the user has typed stays', async () => {
    answer(refusal)
    const { answers } = open({
      form: [item('ward', { type: 'radio', action, options: [] }), item('note')],
    })
    // Lets the pending request and the updates that follow it finish.
    await act(async () => {})
    expect(screen.getByText('选项加载失败，点击重试')).toBeTruthy()
    type('note', 'typed')
    // Must be queued before the token changes, because the change itself starts the new request.
    answer(wards)
    await act(async () => store.dispatch(updateToken('new')))
    await press('儿科')
    expect(answers()).toEqual({ ward: 7, note: 'typed' })
  })

  test('are loaded again when the user opens the field', async () => {
    answer(refusal)
    const { answers } = open({
      form: [item('ward', { type: 'picker', action })],
      initialValues: { ward: 8 },
    })
    await act(async () => {})
    answer(wards)
    // The stored answer 8 has no label yet, so the picker shows this text instead. Pressing it
    // opens the field and requests the options again.
    await press('已选择（名称加载中）')
    await press('儿科')
    expect(answers().ward).toBe(7)
  })
})
