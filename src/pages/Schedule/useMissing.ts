import type { NoticeProps } from '@/components/Notice'
import { useRecord } from '@/hooks/useRecord'
import type { Thunk } from '@/services/request'
import { getIsScheduleAdmin, getSetDetail } from '@/services/schedule/department'
import { getWorkBigGroupList, getWorkTypeList } from '@/services/schedule/shifts'
import type { State } from '@/services/slices'
import { useDispatch, useSelector } from '@/store'
import { loadMembers } from './useMembers'

type Part = {
  load: Thunk<Promise<unknown>>
  isKnown: (schedule: State['schedule']) => boolean
}

/** What the store holds of the user's department. `useDepartment` loads it before a page opens. */
export const PARTS = {
  rights: {
    load: (dispatch) => dispatch(getIsScheduleAdmin()),
    isKnown: ({ isAdmin }) => isAdmin !== undefined,
  },
  settings: {
    load: (dispatch) => dispatch(getSetDetail()),
    isKnown: ({ scheduleSetDetail }) => Object.keys(scheduleSetDetail).length > 0,
  },
  members: {
    load: loadMembers,
    isKnown: ({ departmentUsersInfo }) => departmentUsersInfo.count !== undefined,
  },
  types: {
    load: (dispatch) => dispatch(getWorkTypeList()),
    isKnown: ({ workTypes }) => workTypes.list.length > 0,
  },
  groups: {
    load: (dispatch) => dispatch(getWorkBigGroupList({ pageIndex: 1, pageSize: 9999 })),
    isKnown: ({ groups }) => groups.length > 0,
  },
} satisfies Record<string, Part>

/**
 * Loads a part that hasn't arrived before the page has opened. Until it is there, this returns what a `Notice`
 * needs:
 *
 *     const missing = useMissing('members')
 *     {missing && <Notice isSmall {...missing} />}
 */
export function useMissing(name: keyof typeof PARTS): NoticeProps | undefined {
  const { load, isKnown }: Part = PARTS[name]
  const dispatch = useDispatch()
  const isStored = useSelector(({ schedule }) => isKnown(schedule))
  const { record: hasLoaded, ...loading } = useRecord(name, async () => {
    if (!isStored) await dispatch(load)
    return true
  })
  return isStored || hasLoaded ? undefined : loading
}
