/*
 * Runs the real chat screen on fake native modules, a fake player and a fake bot, and checks what
 * the user sees and hears. A test drives the app from outside: it presses buttons, emits the
 * events of the speech modules and answers questions in an order of its choice. Time is fake as
 * well, so pauses and timeouts pass only when `wait` advances it. Before each test, a member is
 * signed in and the screen is rendered anew, while the module mocks are shared and have their
 * recorded calls cleared.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { useEffect as mockEffect } from 'react'
import { Provider } from 'react-redux'
import { storeToken } from '@/api/session'
import { PanelHost } from '@/components/Modal/PanelHost'
import { toast } from '@/components/Toast/toasts'
import { logout, updateToken } from '@/services/auth'
import { store } from '@/store'
import AIChat from '.'

jest.mock('@react-navigation/native', () => ({
  ...jest.requireActual('@react-navigation/native'),
  // Treats the screen as focused while it is mounted. A new effect function runs again, as with
  // the real hook.
  useFocusEffect: (effect: () => void) => mockEffect(effect, [effect]),
  useNavigation: () => ({}),
}))
jest.mock('@/components/LoginPopup', () => ({
  useLoginPopup: () => ({ showLoginPopup() {}, closeLoginPopup() {} }),
}))
// Answers therefore leave no text on the screen. The tests observe them through sounds, toasts and
// failures.
jest.mock('@/components/SafeHtml', () => ({ SafeHtml: () => null }))
// The native module that creates ids is missing in tests.
jest.mock('@/platform/uuid', () => jest.requireActual('node:crypto'))

/** A native module of the speech SDKs or the player. The tests emit its events. */
type Native = Record<'start' | 'stop' | 'speak' | 'remove', jest.Mock> & {
  emit: (event: string, content: object) => void
}

// The modules are created inside the factory, because it runs during the imports, before the
// constants of this file have their values.
jest.mock('expo', () => {
  const connect = () => {
    const calls = ['configure', 'start', 'stop', 'speak'].map((name) => [name, jest.fn()])
    return Object.assign(new globalThis.expo.EventEmitter(), Object.fromEntries(calls))
  }
  // The app and `connected` look up the same objects here, so an event that a test emits reaches
  // the app's listeners.
  const modules: Record<string, unknown> = {
    SentenceRecognizer: connect(),
    CallRecognizer: connect(),
    SpeechSynthesizer: connect(),
  }
  return {
    ...jest.requireActual('expo'),
    // Null is also what Expo returns for a module that isn't installed.
    requireOptionalNativeModule: (name: string) => modules[name] ?? null,
  }
})
const connected = (name: string): Native =>
  jest.requireMock('expo').requireOptionalNativeModule(name)
const sentence = connected('SentenceRecognizer')
const call = connected('CallRecognizer')
const synthesizer = connected('SpeechSynthesizer')

// The permission is granted unless a test overrides a single call. Each sound gets a player of its
// own.
jest.mock('expo-audio', () => ({
  getRecordingPermissionsAsync: jest.fn(async () => ({ granted: true })),
  requestRecordingPermissionsAsync: jest.fn(async () => ({ granted: true, canAskAgain: true })),
  createAudioPlayer: jest.fn(() =>
    Object.assign(new globalThis.expo.EventEmitter(), { play: jest.fn(), remove: jest.fn() }),
  ),
}))
const audio = jest.requireMock('expo-audio')
/**
 * Lists the sounds in the order in which their players were created.
 */
const played = () => audio.createAudioPlayer.mock.calls.map(([address]: [string]) => address)
/**
 * Returns the latest player, so it has to be called again after the next sound has begun.
 */
const player = (): Native => audio.createAudioPlayer.mock.results.at(-1).value

/**
 * Toasts are recorded instead of shown, so tests check the calls and not the screen.
 */
const toasts = jest.spyOn(toast, 'show').mockReturnValue(() => {})

/** The questions that were sent, each with a function that answers it. */
const mockAsked = new Map<string, (answer: object) => void>()
jest.mock('@/api/bot', () => ({
  BotClient: class {
    getBotInfo = async () => ({})
    /**
     * The promise stays pending until `answer` resolves it. The question is the key, so a test has
     * to use different questions.
     */
    requestChat = (_: string, question: string) =>
      new Promise((resolve) => mockAsked.set(question, resolve))
  },
}))
/**
 * An empty `content` makes the chat fail. A question that wasn't sent is skipped silently.
 */
const answer = (question: string, content: string) =>
  act(async () => {
    const messages = [{ role: 'assistant', type: 'answer', content }]
    mockAsked.get(question)?.({ chat: { status: content ? 'completed' : 'failed' }, messages })
  })

const raise = (module: Native, event: string, content = {}) =>
  act(async () => module.emit(event, content))
/**
 * The async variant also lets promises settle between timers, so `wait(0)` is enough to finish
 * work that needs no time.
 */
const wait = (time: number) => act(() => jest.advanceTimersByTimeAsync(time))
const press = (name: string) => act(async () => void fireEvent.press(screen.getByLabelText(name)))

beforeEach(async () => {
  jest.useFakeTimers()
  // Empties the recorded calls but keeps the mock implementations set above.
  jest.clearAllMocks()
  mockAsked.clear()
  // Every request gets this response. Its "Y" makes the user a member, without which there is no
  // call button.
  jest
    .spyOn(globalThis, 'fetch')
    .mockImplementation(async () =>
      Response.json({ code: 0, data: { vipInfo: { vipStatus: 'Y' } } }),
    )
  await storeToken('token')
  store.dispatch(updateToken('token'))
  render(
    <Provider store={store}>
      <AIChat />
      <PanelHost />
    </Provider>,
  )
  await wait(0)
})

// The panel disappears a moment after the screen.
afterEach(() => wait(1000))

describe('the user speaks a question while she holds the button', () => {
  // The button is found by its text before the recording but by its label afterwards, because the
  // recording replaces the text.
  const hold = () => act(async () => void fireEvent(screen.getByText('按住说话'), 'pressIn'))
  const release = () =>
    act(async () => void fireEvent(screen.getByLabelText('按住说话'), 'pressOut'))

  test('the first press only asks for the permission, the next one records', async () => {
    // Only the first check finds no permission. The second press falls back to the mock's default,
    // which grants it.
    audio.getRecordingPermissionsAsync.mockResolvedValueOnce({ granted: false })
    await hold()
    await release()
    expect(audio.requestRecordingPermissionsAsync).toHaveBeenCalledTimes(1)
    expect(sentence.start).not.toHaveBeenCalled()

    await hold()
    expect(sentence.start).toHaveBeenCalledTimes(1)
    await release()
    await raise(sentence, 'onRecognize', { result: '样本量怎么估算' })
    // The empty answer shows that the recognised text was really sent as a question.
    await answer('样本量怎么估算', '')
    expect(screen.getByText('没有得到回答')).toBeTruthy()
  })

  test('after a very short press, the microphone is turned off once it is on', async () => {
    let open = () => {}
    // Keeps `start` pending until `open` is called, so that the button is released before the
    // microphone is on.
    sentence.start.mockReturnValueOnce(new Promise<void>((resolve) => (open = resolve)))
    await hold()
    await release()
    // Stopping has to wait until the start has finished.
    expect(sentence.stop).not.toHaveBeenCalled()
    await act(async () => open())
    expect(sentence.stop).toHaveBeenCalledTimes(1)
  })

  test.each([
    ['the recognised text is empty', () => raise(sentence, 'onRecognize', { result: ' ' })],
    ['no text arrives', () => wait(10_000)],
  ])('the user is asked to repeat the question if %s', async (_, pass) => {
    await hold()
    await release()
    await pass()
    expect(toasts).toHaveBeenCalledWith('没有听清，请再说一次')
    // Nothing was sent to the bot.
    expect(mockAsked.size).toBe(0)
  })
})

describe('a member calls the assistant', () => {
  const say = (text: string) => raise(call, 'onSegmentSuccessRecognize', { text })
  /** The speech service returns the sound for the text that it received as number `index`. */
  const synthesized = (index: number) => {
    // `speak` receives a list. The `id` of its first entry ties the sound to the text it was made
    // from.
    const [{ id }] = synthesizer.speak.mock.calls[index][0]
    return raise(synthesizer, 'onSpeaking', { id, url: `${index}.mp3` })
  }
  const endOfSound = () => raise(player(), 'playbackStatusUpdate', { didJustFinish: true })
  // One sentence weighs 301 and two weigh 602, above the limit of 450, so `speechOf` makes a
  // separate text, and thus a separate sound, of each.
  const sentences = (count: number) => `${'护'.repeat(100)}。`.repeat(count)

  beforeEach(async () => {
    await press('语音聊天')
    // Covers the pause of 300 before the recogniser starts. Only then does the start event lead to
    // listening.
    await wait(300)
    await raise(call, 'onStartRecord')
    expect(screen.getByText('我在听')).toBeTruthy()
  })

  test('two questions are answered in turn, then the assistant listens again', async () => {
    await say('第一问')
    await say('第二问')
    // The second answer arrives first but has to wait its turn: sounds 0 and 1 belong to the first
    // question, and sound 2 to the second.
    await answer('第二问', '二')
    await answer('第一问', sentences(2))
    // The microphone is still on, and would record the answer.
    expect(played()).toEqual([])
    await raise(call, 'onStopRecord')
    await synthesized(0)
    expect(played()).toEqual(['0.mp3'])
    // The second text was requested while the first sound was playing. Its sound is ready early
    // but must not overlap.
    await synthesized(1)
    expect(played()).toEqual(['0.mp3'])
    // The first call ends sound 0, which starts sound 1, and the second call ends sound 1.
    await endOfSound()
    await endOfSound()
    await synthesized(2)
    expect(played()).toEqual(['0.mp3', '1.mp3', '2.mp3'])
    // The microphone stays off between the two answers.
    expect(call.start).toHaveBeenCalledTimes(1)

    await endOfSound()
    await wait(300)
    expect(call.start).toHaveBeenCalledTimes(2)
  })

  test('an answer is not continued after the user has interrupted it', async () => {
    await say('问')
    await raise(call, 'onStopRecord')
    await answer('问', sentences(2))
    await synthesized(0)
    await press('点击打断')
    expect(player().remove).toHaveBeenCalledTimes(1)
    // This sound was requested before the interruption. It arrives late and has to be dropped.
    await synthesized(1)
    await wait(300)
    await raise(call, 'onStartRecord')
    expect(played()).toEqual(['0.mp3'])
    expect(screen.getByText('我在听')).toBeTruthy()
  })

  test.each([
    ['without an answer', '', '没有得到回答，请再说一次'],
    ['without the sound of an answer', '答', '朗读失败，请看文字回答'],
  ])('%s, a toast tells the user, and the assistant listens again', async (_, content, message) => {
    // A blank sentence is not a question, so it must not begin an answer.
    await say(' ')
    await say('问')
    await raise(call, 'onStopRecord')
    await answer('问', content)
    // Long enough for the synthesis to give up when no sound arrives.
    await wait(15_000)
    expect(toasts).toHaveBeenCalledWith(message)
    await wait(300)
    expect(call.start).toHaveBeenCalledTimes(2)
  })

  test('a recording that ends by itself can be resumed', async () => {
    // No question is pending, so the end of the recording pauses the call instead of leading to an
    // answer.
    await raise(call, 'onStopRecord')
    await press('已暂停，点击继续')
    await wait(300)
    expect(call.start).toHaveBeenCalledTimes(2)
  })

  test('after the user has closed the call, the microphone stays off', async () => {
    await say('问')
    await raise(call, 'onStopRecord')
    await answer('问', '')
    // The empty answer has already led back to listening, but the pause before it isn't over.
    // Closing now has to cancel that start.
    await press('关闭')
    await wait(1000)
    // One stop comes from the beginning of the answer, the other from closing the call.
    expect(call.stop).toHaveBeenCalledTimes(2)
    expect(call.start).toHaveBeenCalledTimes(1)
  })
})

test('the next user sees neither the questions nor the membership of the previous user', async () => {
  await press('打字提问')
  fireEvent.changeText(screen.getByLabelText('问题'), '第一问')
  await press('发送')
  // Leaves an unsent draft, which has to disappear as well when the user signs out.
  fireEvent.changeText(screen.getByLabelText('问题'), '半个')
  expect(screen.getByText('第一问')).toBeTruthy()

  await act(async () => void (await store.dispatch(logout())))
  expect(screen.queryByText('第一问')).toBeNull()
  expect(screen.getByLabelText('问题').props.value).toBe('')
  // The call button exists only in voice mode, so its absence proves something only after
  // switching back.
  await press('语音提问')
  expect(screen.queryByLabelText('语音聊天')).toBeNull()
})
