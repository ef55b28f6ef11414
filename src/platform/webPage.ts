/** The page that shows the web build: its address and its history. The apps have neither. */

/** The parameters of the address that the page was opened with, letter for letter. */
export const urlQuery: Record<string, string> = {}

/** Goes one step back in the browser; false where there is none. */
export const goBack = () => false

/** Leaves the web build for another page. */
export const openPage = (_address: string) => {}

/** The same for a page that changes what this one shows: whoever comes back sees it loaded anew. */
export const openToReturn = (_address: string) => {}

/** The same, and the browser's back doesn't lead here any more. */
export const replacePage = (_address: string) => {}

export const pageAddress = () => ''

/** Whether the site has a newer build by now. The files of this one are gone then. */
export const isOutdated = async () => false
