import { RealtimeAudioFloat } from './RealtimeAudioFloat'
import { RealtimeAudioKeeper } from './RealtimeAudioKeeper'

export { requestMicPermission } from './access'
export { startRealtimeAudio, stopRealtimeAudio } from './realtimeAudio'

/** Goes on, and can be seen, wherever she is in the app. */
export const VisitRecording = () => (
  <>
    <RealtimeAudioKeeper />
    <RealtimeAudioFloat />
  </>
)
