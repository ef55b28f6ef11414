/** What a list that comes in pages is asked for; `param` is the text of its search box. */
export type PageQuery = { pageIndex: number; pageSize: number; param?: string }

/** Whose entries a list holds, sent as `dataType`: 1 the own hospital's, 2 recommended ones, 3 all. */
export type DataScope = 1 | 2 | 3

/** One page of a list, and the number of rows of all its pages, where the list tells it. */
export type Page<Row> = { list: Row[]; count?: number }

/** Some lists come in pages or whole, as the server likes; nothing stands for an empty one. */
export const asPage = <Row>(reply: Page<Row> | Row[] | undefined): Page<Row> =>
  Array.isArray(reply) ? { list: reply } : { ...reply, list: reply?.list ?? [] }

/** For lists that are never paged. */
export const asList = <Row>(reply: Page<Row> | Row[] | undefined): Row[] => asPage(reply).list
