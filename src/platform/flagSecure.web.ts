/** A browser can't keep anybody from taking a picture. */
export const useFlagSecure = () => {}
