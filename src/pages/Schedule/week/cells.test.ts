/*
 * Checks, as tables of cases, how a cell of at most two entries changes when a shift is picked or
 * its note is edited.
 */
import { type Cell, withNote, withShift } from './cells'

/**
 * The index becomes the id, so 白班 has the id 0. This also covers removing a shift whose id is
 * falsy.
 */
const [day, night, rest] = ['白班', '夜班', '休息'].map((name, id) => ({ id, name, mode: 0 })) as [
  ...Cell,
] & { 0: Cell[0]; 1: Cell[0]; 2: Cell[0] }
/**
 * Mode 3 is what makes an entry a note. The colour differs from the default '#000000', so a case
 * can tell a kept colour from a new note's.
 */
const note = { name: '带教', color: '#FF1500', mode: 3 }

test.each([
  ['into an empty cell fills it', [], day, [day]],
  ['beside another one is added', [day], night, [day, night]],
  ['beside two others replaces the second', [day, night], rest, [day, rest]],
  ['beside a note replaces the note', [day, note], night, [day, note].with(1, night)],
  ['twice is removed, and the note stays', [day, note], day, [note]],
  ['twice is removed, even if its id is a text', [{ ...day, id: '0' as never }], day, []],
  ['beside a single note is put before it', [note], night, [night, note]],
])('a shift that is picked %s', (_, cell, shift, result) => {
  expect(withShift(cell, shift)).toEqual(result)
})

test.each([
  [[day], { name: '带教' }, [day, { ...note, color: '#000000' }]],
  [[day, night], { name: '带教' }, [day, { ...note, color: '#000000' }]],
  [[day, note], { color: '#1E6FFF' }, [day, { ...note, color: '#1E6FFF' }]],
  [[note], { name: '' }, [{ ...note, name: '' }]],
])('a cell with %j gets the note %j', (cell, change, result) => {
  expect(withNote(cell, change)).toEqual(result)
})
