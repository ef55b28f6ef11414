import type { getActiveList } from '@/services/activity'
import { openAnswers, type Reply } from '../answers'

export const activity = openAnswers({
  'GET /new/course/active/getActiveList': (): Reply<typeof getActiveList> => [
    { id: '5', isShow: 'Y' },
  ],
})
