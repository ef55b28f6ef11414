/** `param` is the text that the user searches for. */
export type PageQuery = { pageIndex: number; pageSize: number; param?: string }

/** Sent as `dataType`: 1 entries of the user's own hospital, 2 recommended ones, 3 all. */
export type DataScope = 1 | 2 | 3

/** `count` is the number of rows on all pages; some lists don't send it. */
export type Page<Row> = { list: Row[]; count?: number }

/** The server may send a list as a page, as an array, or not at all if it is empty. Rows may be null. */
export function asPage<Row>(reply: Page<Row> | Row[] | undefined): Page<Row> {
  const page = Array.isArray(reply) ? { list: reply } : reply
  return { ...page, list: page?.list?.filter((row) => row !== undefined) ?? [] }
}

/** Like `asPage`, with each row converted by `read`. */
export const asPageOf =
  <Row>(read: (row: Row) => Row) =>
  (reply: Page<Row> | Row[] | undefined): Page<Row> => {
    const page = asPage(reply)
    return { ...page, list: page.list.map(read) }
  }

/** Only the rows. */
export const asList = <Row>(reply: Page<Row> | Row[] | undefined): Row[] => asPage(reply).list
