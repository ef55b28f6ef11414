import { type NativeModule, requireOptionalNativeModule } from 'expo'
import { config } from '@/config'
import { pause } from '@/utils/pause'
import { randomUUID } from './uuid'

// An outside service reads texts aloud. Its SDK needs a native module, which a build links under the
// name "SpeechSynthesizer". It makes a sound file of each text, and tells its address with the text's id.

type Events = { onSpeaking: (sound: { id: string; url: string }) => void }

declare class SynthesizerModule extends NativeModule<Events> {
  configure(settings: object): Promise<void>
  speak(texts: { id: string; text: string }[]): Promise<void>
}
const synthesizer = requireOptionalNativeModule<SynthesizerModule>('SpeechSynthesizer')

const PATIENCE = 15_000

/** Reads a text into a sound file, and resolves with its address; undefined when that failed. */
export async function synthesize(text: string): Promise<string | undefined> {
  if (!synthesizer) return undefined
  const id = randomUUID()
  let stopListening = () => {}
  const sound = new Promise<string>((resolve) => {
    const listener = synthesizer.addListener('onSpeaking', ({ id: made, url }) => {
      if (made === id) resolve(url)
    })
    stopListening = () => listener.remove()
  })
  try {
    await synthesizer.configure(config.aiChat.loginInfo)
    await synthesizer.speak([{ id, text }])
    return (await Promise.race([sound, pause(PATIENCE)])) ?? undefined
  } catch {
    return undefined
  } finally {
    stopListening()
  }
}
