/** A browser can't prevent screenshots. */
export const useFlagSecure = () => {}
