// biome-ignore lint/suspicious/noThenProperty: the library expects a thenable. A promise would delay the start.
const noState = { then: (resolve: () => void) => resolve() }

/**
 * In the web build, this file replaces the file of the same name in the navigation library (see
 * metro.config.js). Without it, every visitor would load the library's code for the browser's history, which
 * `useBrowserHistory` replaces.
 */
export const useLinking = () => ({ getInitialState: () => noState })
