/*
 * Tells whether the user is a head nurse, and lists the members of her ward, each cut down to the
 * few fields that the address book shows.
 */
import type { getDepartmentUserList, getIsScheduleAdmin } from '@/services/schedule/department'
import { answers, type Reply } from '../answers'
import { wardOf } from '../users'

export const schedule = answers({
  'GET /nurseScheduling/info/isAdmin': ({ user }): Reply<typeof getIsScheduleAdmin> =>
    Boolean(user.isHeadNurse),

  'POST /nurseScheduling/info/addressBookUser': ({ user }): Reply<typeof getDepartmentUserList> =>
    wardOf(user).map(({ info }) => {
      const { userId, userName = '', jobTitle, branch, branchName } = info
      return { userId, userName, jobTitle, branch, branchName }
    }),
})
