import { type NativeModule, requireOptionalNativeModule } from 'expo'
import { config } from '@/config'
import { pause } from '@/utils/pause'
import { randomUUID } from './uuid'

// An outside service reads texts aloud. Its SDK needs a native module, which a build links under the
// name "SpeechSynthesizer". The module makes a sound file of each text, and reports its address in an event.

type Events = { onSpeaking: (sound: { id: string; url: string }) => void }

declare class SynthesizerModule extends NativeModule<Events> {
  configure(settings: object): Promise<void>
  speak(texts: { id: string; text: string }[]): Promise<void>
}
const synthesizer = requireOptionalNativeModule<SynthesizerModule>('SpeechSynthesizer')

const TIMEOUT = 15_000

/** Returns the address of a sound file with the spoken text, or undefined if that fails. */
export async function synthesize(text: string): Promise<string | undefined> {
  if (!synthesizer) return undefined
  const id = randomUUID()
  let stopListening = () => {}
  const sound = new Promise<string>((resolve) => {
    const listener = synthesizer.addListener('onSpeaking', ({ id: spokenId, url }) => {
      if (spokenId === id) resolve(url)
    })
    stopListening = () => listener.remove()
  })
  try {
    await synthesizer.configure(config.aiChat.loginInfo)
    await synthesizer.speak([{ id, text }])
    return (await Promise.race([sound, pause(TIMEOUT)])) ?? undefined
  } catch {
    return undefined
  } finally {
    stopListening()
  }
}
