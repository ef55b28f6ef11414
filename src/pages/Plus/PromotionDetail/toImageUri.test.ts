/*
 * Checks for each kind of input that `toImageUri` returns a usable picture address, or '' if there
 * is no picture.
 */
import { toImageUri } from './toImageUri'

const PNG = 'data:image/png;base64,'

test.each([
  [new Uint8Array([137, 80, 78, 71]).buffer, `${PNG}iVBORw==`],
  [new ArrayBuffer(0), ''],
  [' iVBO\nRw== ', `${PNG}iVBORw==`],
  ['HTTPS://a/b.png', 'HTTPS://a/b.png'],
  [{ qrcodeImg: '', url: 'https://a/b.png' }, 'https://a/b.png'],
  [{}, ''],
  [undefined, ''],
])('%p is shown as "%s"', (value, address) => {
  expect(toImageUri(value)).toBe(address)
})
