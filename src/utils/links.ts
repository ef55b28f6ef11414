/** Only these addresses may be shown in a frame: "javascript:…" would run a script. */
export const isWebAddress = (address: string) => /^https?:/i.test(address)

/** Links from the server and from users must not run scripts, and may only open these kinds of apps. */
export const isSafeLink = (address: string) =>
  /^(https?|tel|mailto|amapuri|iosamap|baidumap):/i.test(address)
