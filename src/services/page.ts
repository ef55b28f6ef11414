/** What a list that comes in pages is asked for; `param` is the text of its search box. */
export type PageQuery = { pageIndex: number; pageSize: number; param?: string }

/** Whose entries a list holds, sent as `dataType`: 1 the own hospital's, 2 recommended ones, 3 all. */
export type DataScope = 1 | 2 | 3

/** One page of a list, and the number of rows of all its pages. */
export type Page<Row> = { list: Row[]; count: number }

/** Some lists come in pages or whole, as the server likes. */
export function asPage<Row>(reply: Page<Row> | Row[] | undefined): Page<Row> {
  if (Array.isArray(reply)) return { list: reply, count: reply.length }
  return { list: reply?.list ?? [], count: reply?.count ?? reply?.list?.length ?? 0 }
}

/** For lists that are never paged; the server sends nothing in place of an empty one. */
export const asList = <Row>(reply: Page<Row> | Row[] | undefined): Row[] => asPage(reply).list

/** For lists that don't tell their length: behind a full page there may be another one. */
export function asOpenPage<Row>(
  reply: Page<Row> | Row[] | undefined,
  { pageIndex, pageSize }: PageQuery,
): Page<Row> {
  const isFull = Array.isArray(reply) && reply.length === pageSize
  return isFull ? { list: reply, count: pageIndex * pageSize + 1 } : asPage(reply)
}
