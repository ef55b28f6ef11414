/*
 * Checks which files `accept` lets through, the message for those it refuses, and the extension
 * given to files without a name.
 */
import { getFallbackExtension, refuseFile } from './accept'

const photo = { uri: 'file:///cache/IMG_1.JPG', type: 'image/jpeg' }

// In " .XLS ," the spaces, the capitals and the empty entry don't count, and .xlsx passes because
// both belong to the Excel kind. "100%.zip" has a percent sign that isn't a valid escape.
test.each([
  [undefined, { name: 'a.exe' }, undefined],
  ['image/*', photo, undefined],
  ['image/*', { name: 'clip.mov', type: 'video/quicktime' }, undefined],
  ['video/*', { name: 'clip', type: 'video/mp4' }, undefined],
  [' .XLS ,', { name: '排班.xlsx' }, undefined],
  ['application/pdf', { uri: 'file:///a%20b.pdf?v=1' }, undefined],
  ['.pdf', photo, '请上传PDF文件格式的文件'],
  ['image/*,.pdf', { name: 'a.docx' }, '请上传图片、PDF文件格式的文件'],
  ['.dwg', { name: '100%.zip' }, '请上传.dwg格式的文件'],
])('when "%s" is accepted, the file %j gets the message %s', (accept, file, message) => {
  expect(refuseFile(accept, file)).toBe(message)
})

test.each([
  [photo, 'jpg'],
  [{ uri: 'content://media/1042', type: 'image/heic' }, 'heic'],
  [{ uri: 'content://media/1042' }, ''],
])('the extension of %j is "%s"', (file, extension) => {
  expect(getFallbackExtension(file)).toBe(extension)
})
