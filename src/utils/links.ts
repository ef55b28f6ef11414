/** A frame may show no other addresses: "javascript:…" would run a script. */
export const isWebAddress = (address: string) => /^https?:/i.test(address)

/** Links from the server and from users must not run scripts, and may only open these kinds of apps. */
export const isSafeLink = (address: string) =>
  /^(https?|tel|mailto|amapuri|iosamap|baidumap):/i.test(address)
