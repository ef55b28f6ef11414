/** The apps need no browser history: the phone's back reaches the navigation directly. */
export const useBrowserHistory = () => {}
