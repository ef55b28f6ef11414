import { useRecord } from '@/hooks/useRecord'
import type { Thunk } from '@/services/request'
import { useDispatch, useSelector } from '@/store'
import { PARTS } from './useMissing'

export const loadShiftTypes: Thunk<Promise<unknown>> = (dispatch) =>
  Promise.all([dispatch(PARTS.types.load), dispatch(PARTS.groups.load)])

/** Loads the department's shift types, and again when the user returns: another page may change them. */
export function useShiftTypes(failureText?: string) {
  const dispatch = useDispatch()
  const hasGroups = useSelector(({ schedule }) => schedule.groups.length > 0)
  const { record, ...loading } = useRecord('types', () => dispatch(loadShiftTypes), failureText)
  return { isKnown: hasGroups || !!record, ...loading }
}
