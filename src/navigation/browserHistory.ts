/** The apps have no browser: the system's back reaches the navigation directly. */
export const useBrowserHistory = () => {}
