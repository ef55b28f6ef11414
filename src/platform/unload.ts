/** The apps can't be closed or reloaded in this way. */
export const askBeforeUnload = () => () => {}
