/** WeChat's browser doesn't let a page rotate the screen. */
export const lockPortrait = async () => {}
export const lockLandscape = async () => {}
