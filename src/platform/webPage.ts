// The web build's page in the browser, with its address and its history. The apps have neither.

/** The query parameters of the address with which the page was opened. They aren't decoded. */
export const urlQuery: Record<string, string> = {}

export const openPage = (_address: string) => {}

/** Like `openPage`, but this page reloads when the user returns: what it shows may have changed. */
export const openToReturn = (_address: string) => {}

/** Like `openPage`, but the browser's back doesn't return to this page. */
export const replacePage = (_address: string) => {}

export const pageAddress = () => ''

/** Whether the site has a newer build. If so, the server no longer has the files of the running one. */
export const isOutdated = async () => false
