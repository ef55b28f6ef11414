/** The web build offers no sign-in by fingerprint or face. */
export const getBiometryName = async () => ''
export const askBiometry = async (): Promise<'passed' | 'fallback' | 'failed'> => 'failed'
