import type { getBadgeCount, getNurseCertificationInfo } from '@/services/plus'
import { answers, type Reply } from '../answers'

export const plus = answers({
  'GET /nurseOrder/getStatisticsList': (): Reply<typeof getBadgeCount> => ({
    statusCounts: { WAIT: 2, CONFIRM: 1, evaluate: 1, notification: 1 },
  }),

  'GET /nurseDetail/getNurseCertificationInfo': (): Reply<typeof getNurseCertificationInfo> => ({
    nurseVerifyStatus: 'Y',
  }),
})
