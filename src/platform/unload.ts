/** Only a web page can be closed over her head. */
export const askBeforeUnload = () => () => {}
