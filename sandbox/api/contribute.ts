import type { getPeriodicalList } from '@/services/contribute'
import { openAnswers, page, type Reply } from '../answers'
import { journals } from '../data/journals'

export const contribute = openAnswers({
  'POST /contributeStar/contributeStars': ({ body }): Reply<typeof getPeriodicalList> =>
    page(journals, body),
})
