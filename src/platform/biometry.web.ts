/** The web build doesn't offer this way to sign in. */
export const getBiometryName = async () => ''
export const askBiometry = async (): Promise<'passed' | 'fallback' | 'failed'> => 'failed'
