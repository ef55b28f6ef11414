/** What a list that comes in pages is asked for; `param` is the text of its search box. */
export type PageQuery = { pageIndex: number; pageSize: number; param?: string }

/** One page of a list, and the number of rows of all its pages. */
export type Page<Row> = { list: Row[]; count: number }

/** Some lists come in pages or whole, as the server likes. */
export function asPage<Row>(reply: Page<Row> | Row[] | null | undefined): Page<Row> {
  if (Array.isArray(reply)) return { list: reply, count: reply.length }
  return { list: reply?.list ?? [], count: reply?.count ?? reply?.list?.length ?? 0 }
}
