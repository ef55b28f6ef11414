/*
 * Checks that `formSchema` keeps usable items in their order and gives an empty form for a body it
 * can't read.
 */
import { formSchema } from './formRecord'

const mood = { name: 'mood', type: 'input' }

test.each([
  [{ form: [mood] }, [mood]],
  [{ formTitle: '签到' }, []],
  [{ form: 'none' }, []],
  ['{"form":', []],
  [undefined, []],
  // Items that can't be shown or answered are left out.
  [{ form: [null, { name: 'pain', type: 'hologram' }, { type: 'input' }, mood] }, [mood]],
  [{ form: [{ ...mood, name: '1' }, { ...mood, name: 'constructor' }, mood] }, [mood]],
  [{ form: [{ type: 'divider' }, mood] }, [{ type: 'divider' }, mood]],
])('the form %j has the items %j', (body, items) => {
  // Strings go in as they are, to test broken JSON; `undefined` stands for a record without a
  // body.
  const formBody = typeof body === 'object' ? JSON.stringify(body) : body
  expect(formSchema({ formBody }).form).toEqual(items)
})
