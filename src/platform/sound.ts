import { createAudioPlayer } from 'expo-audio'

/** Plays a sound file, and resolves once it has ended, could not be played, or the signal stopped it. */
export const playSound = (address: string, signal: AbortSignal) =>
  new Promise<void>((resolve) => {
    const player = createAudioPlayer(address)
    function finish() {
      signal.removeEventListener('abort', finish)
      player.remove()
      resolve()
    }
    signal.addEventListener('abort', finish)
    player.addListener('playbackStatusUpdate', ({ didJustFinish, error }) => {
      if (didJustFinish || error) finish()
    })
    player.play()
  })
