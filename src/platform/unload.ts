/** Only a browser has a page that the user can close or reload. */
export const askBeforeUnload = () => () => {}
