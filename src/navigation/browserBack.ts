/** The apps hear of the system's back directly. */
export const useBrowserBack = () => {}
