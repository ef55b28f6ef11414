/** Pages and files: the only addresses that a frame in a page may show. */
export const isWebAddress = (address: string) => /^https?:/i.test(address)

/** Links come from the server and from users; none may run a script or start any app it likes. */
export const isSafeLink = (address: string) =>
  /^(https?|tel|mailto|amapuri|iosamap|baidumap):/i.test(address)
