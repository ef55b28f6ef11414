/**
 * Shows the text in the browser's own dialog, which blocks the page until it is closed.
 */
export const alertUser = (text: string) => window.alert(text)
