/** What a list that comes in pages is asked for; `param` is the text of its search box. */
export type PageQuery = { pageIndex: number; pageSize: number; param?: string }

/** Whose entries a list holds, sent as `dataType`: 1 the own hospital's, 2 recommended ones, 3 all. */
export type DataScope = 1 | 2 | 3

/** One page of a list, and the number of rows of all its pages, where the list tells it. */
export type Page<Row> = { list: Row[]; count?: number }

/**
 * Some lists come in pages or whole, as the server likes; nothing stands for an empty one, and in a list
 * for no row.
 */
export function asPage<Row>(reply: Page<Row> | Row[] | undefined): Page<Row> {
  const page = Array.isArray(reply) ? { list: reply } : reply
  return { ...page, list: page?.list?.filter((row) => row !== undefined) ?? [] }
}

/** The same with each row as `read` understands it. */
export const asPageOf =
  <Row>(read: (row: Row) => Row) =>
  (reply: Page<Row> | Row[] | undefined): Page<Row> => {
    const page = asPage(reply)
    return { ...page, list: page.list.map(read) }
  }

/** For lists that are never paged. */
export const asList = <Row>(reply: Page<Row> | Row[] | undefined): Row[] => asPage(reply).list
