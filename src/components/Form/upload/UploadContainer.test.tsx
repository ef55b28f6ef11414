/*
 * Drives the upload field inside a form and the app's store, from pressing the add button to the
 * value that the form holds. The picker, the toasts and `fetch` are replaced, so a test decides
 * which file is chosen and when the server answers. Two files are stored at the start, which lets
 * a test see whether a refusal, a failure or a late answer disturbs them.
 */
import { act, fireEvent, screen } from '@testing-library/react-native'
import { Provider } from 'react-redux'
import { fileSources } from '@/platform/filePicker'
import type { PickedFile } from '@/platform/pickedFile'
import { store } from '@/store'
import { toast } from '../../Toast/toasts'
import { FormField } from '../FormField'
import { renderForm } from '../testForm'
import { UploadContainer } from './UploadContainer'

jest.mock('@/platform/filePicker', () => ({
  fileSources: jest.fn(),
  filePart: async () => new Blob(['picture']),
}))

const toasts = jest.spyOn(toast, 'show').mockReturnValue(() => {})
const server = jest.spyOn(globalThis, 'fetch')
// Clears the recorded calls but not the return values, so `toast.show` still returns the function
// that the upload calls to hide its message.
beforeEach(() => jest.clearAllMocks())

const kept = [
  { name: 'a.png', url: '/a.png' },
  { name: 'b.pdf', url: '/b.pdf' },
]
const photo: PickedFile = { uri: 'file:///c.png', name: 'c.png', type: 'image/png', size: 1024 }

type Props = { maxSize?: number; fileNum?: number; accept?: string }

function open(props: Props = {}, onSubmit?: () => void) {
  return renderForm(
    <Provider store={store}>
      <FormField name="files" component={UploadContainer} label="照片" {...props} />
    </Provider>,
    { values: { files: kept }, onSubmit },
  )
}

async function choose(file: PickedFile) {
  // The source has no label, so `open` in the upload hook shows no action sheet and picks from it
  // at once.
  jest.mocked(fileSources).mockReturnValue([{ pick: async () => file }])
  await act(async () => {
    fireEvent.press(screen.getByLabelText('上传照片'))
  })
}

/**
 * `content` is spread last, so an answer with `code: 1` replaces the 0.
 */
const reply = (content: object) => new Response(JSON.stringify({ code: 0, ...content }))

// The sizes are one byte over the limit, because a file of exactly 500 * 1024 bytes still passes.
// Without `maxSize`, the limit comes from the app's config. In the last case the two stored files
// already reach `fileNum`, so the picker isn't even opened.
test.each([
  [{ maxSize: 500 }, { ...photo, size: 500 * 1024 + 1 }, '文件大小不能超过500KB'],
  [{}, { ...photo, size: 10 * 1024 * 1024 + 1 }, '文件大小不能超过10M'],
  [{ accept: '.pdf' }, photo, '请上传PDF文件格式的文件'],
  [{ fileNum: 2 }, photo, '最多只能上传2个文件'],
])('with %j, the file %j is not uploaded: %s', async (props, file, message) => {
  const { stored } = open(props)
  await choose(file)
  expect(toasts.mock.calls).toEqual([[message]])
  expect(server).not.toHaveBeenCalled()
  expect(stored('files')).toEqual(kept)
})

// The second answer has neither a path nor an address. The upload then throws an object without a
// message, and the general text is shown.
test.each([
  [{ code: 1, msg: '空间已满' }, '空间已满'],
  [{ data: {} }, '文件上传失败'],
])('after the response %j, the files stay the same: %s', async (answer, message) => {
  const { stored } = open()
  server.mockResolvedValueOnce(reply(answer))
  await choose(photo)
  await act(async () => {})
  expect(toasts).toHaveBeenLastCalledWith(message)
  expect(stored('files')).toEqual(kept)
})

test('a form is sent only when its files are uploaded, and the user can retry or remove a failed upload', async () => {
  const onSubmit = jest.fn()
  const { stored, submit } = open({}, onSubmit)
  // The promise's executor runs at once, so `lose` is the real `reject` before the file is chosen.
  let lose = (_: Error) => {}
  server.mockReturnValueOnce(
    new Promise((_, reject) => {
      lose = reject
    }),
  )
  await choose(photo)
  await submit()
  await act(async () => lose(new TypeError('Network request failed')))
  const mistake = '文件没有上传成功，请重新上传'
  expect(screen.getByText(mistake)).toBeTruthy()
  // The failed upload is still the last one of its field, so submitting again is refused, too.
  await submit()
  expect(onSubmit).not.toHaveBeenCalled()

  server.mockResolvedValueOnce(reply({ data: { filePath: ['/c.png'] } }))
  fireEvent.press(screen.getByLabelText('重新上传'))
  await submit()
  const files = [...kept, { name: 'c.png', url: '/c.png' }]
  expect(onSubmit).toHaveBeenLastCalledWith({ files }, expect.anything())

  server.mockRejectedValueOnce(new TypeError('Network request failed'))
  await choose(photo)
  await submit()
  expect(screen.getByText(mistake)).toBeTruthy()
  // Removing the file replaces the failed promise by one of `true` and changes the value back and
  // forth, which clears the error without another submit.
  fireEvent.press(screen.getByLabelText('删除未上传的文件'))
  expect(screen.queryByText(mistake)).toBeNull()
  await submit()
  expect(onSubmit).toHaveBeenCalledTimes(2)
  expect(stored('files')).toEqual(files)
})

test('a file that is removed while another one is uploaded stays removed', async () => {
  const { stored } = open()
  let arrive = (_: Response) => {}
  server.mockReturnValueOnce(
    new Promise((resolve) => {
      arrive = resolve
    }),
  )
  await choose(photo)
  fireEvent.press(screen.getByLabelText('删除a.png'))
  // The first upload is still pending, so this press gets a message in place of the picker.
  await choose(photo)
  expect(toasts).toHaveBeenLastCalledWith('其他文件正在上传，请稍后再试')
  await act(async () => arrive(reply({ data: { filePath: ['/c.png'] } })))
  await act(async () => {})
  // The new file is added to the value at the time of the answer. A list remembered from the start
  // of the upload would bring a.png back.
  expect(stored('files')).toEqual([kept[1], { name: 'c.png', url: '/c.png' }])
})
