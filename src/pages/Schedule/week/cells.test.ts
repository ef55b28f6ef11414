import { type Cell, withNote, withShift } from './cells'

const [day, night, rest] = ['白班', '夜班', '休息'].map((name, id) => ({ id, name, mode: 0 })) as [
  ...Cell,
] & { 0: Cell[0]; 1: Cell[0]; 2: Cell[0] }
const note = { name: '带教', color: '#FF1500', mode: 3 }

test.each([
  ['into an empty cell', [], day, [day]],
  ['beside another', [day], night, [day, night]],
  ['in the place of the second', [day, night], rest, [day, rest]],
  ['in the place of a note', [day, note], night, [day, note].with(1, night)],
  ['twice, which takes it off and leaves the note', [day, note], day, [note]],
  ['twice, also where the plan has its id as a text', [{ ...day, id: '0' as never }], day, []],
  ['before a note that stands alone', [note], night, [night, note]],
])('a shift is picked %s', (_, cell, shift, result) => {
  expect(withShift(cell, shift)).toEqual(result)
})

test.each([
  [[day], { name: '带教' }, [day, { ...note, color: '#000000' }]],
  [[day, night], { name: '带教' }, [day, { ...note, color: '#000000' }]],
  [[day, note], { color: '#1E6FFF' }, [day, { ...note, color: '#1E6FFF' }]],
  [[note], { name: '' }, [{ ...note, name: '' }]],
])('%j with the note %j', (cell, change, result) => {
  expect(withNote(cell, change)).toEqual(result)
})
