/** Browsers keep fingers and faces to themselves. */
export const getBiometryName = async () => ''
export const askBiometry = async (): Promise<'passed' | 'fallback' | 'failed'> => 'failed'
