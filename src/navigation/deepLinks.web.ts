/** Into the web build, links lead by their address. */
export const useOpenApp = () => {}
