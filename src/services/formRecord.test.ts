import { formSchema } from './formRecord'

test.each([
  ['{"form":[{"name":"mood","type":"input"}]}', [{ name: 'mood', type: 'input' }]],
  ['{"formTitle":"签到"}', []],
  ['{"form":', []],
  [undefined, []],
])('the form %s has the items %j', (formBody, items) => {
  expect(formSchema({ formBody }).form).toEqual(items)
})
