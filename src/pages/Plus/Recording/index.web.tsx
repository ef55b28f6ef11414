/** Visits are recorded by the apps only. */
export const VisitRecording = () => null
export const requestMicPermission = async () => true
export const startRealtimeAudio = async (_: object): Promise<{ error?: unknown }> => ({})
export const stopRealtimeAudio = startRealtimeAudio
