/*
 * Serves the fixed list of journals page by page, through a route that needs no user.
 */
import type { getPeriodicalList } from '@/services/contribute'
import { journals } from '../data/journals'
import { openRoutes, page, type Reply } from '../routes'

export const contribute = openRoutes({
  'POST /contributeStar/contributeStars': ({ body }): Reply<typeof getPeriodicalList> =>
    page(journals, body),
})
