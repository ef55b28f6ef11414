/** WeChat's browser lets no page turn the screen. */
export const lockPortrait = async () => {}
export const lockLandscape = async () => {}
