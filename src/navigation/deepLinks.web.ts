/** In the web build, a link's address names the page to open. */
export const useOpenApp = () => {}
