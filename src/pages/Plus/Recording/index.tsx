import { RealtimeAudioFloat } from './RealtimeAudioFloat'
import { RealtimeAudioKeeper } from './RealtimeAudioKeeper'

export { requestMicPermission } from './access'
export { startRealtimeAudio, stopRealtimeAudio } from './realtimeAudio'

/** Rendered above all screens: a recording continues, and stays visible, when the user opens another page. */
export const VisitRecording = () => (
  <>
    <RealtimeAudioKeeper />
    <RealtimeAudioFloat />
  </>
)
