/*
 * Lets the user choose the departments of a plan, starting from the choice in the route's
 * parameters. The server's list is loaded first and completed with departments that the plan
 * already has. Saving turns the chosen ids into a filter with ids and names, puts it into the
 * store and goes back.
 */
import { FilterSheet } from '@/components/Form/FilterSheet'
import { FormField } from '@/components/Form/FormField'
import { TagSelect } from '@/components/Form/TagSelect'
import { Notice } from '@/components/Notice'
import { useNavigation } from '@/hooks/useNavigation'
import { useRecord } from '@/hooks/useRecord'
import type { ScreenProps, TrainPlanScreens } from '@/routes/routes'
import type { Branch } from '@/services/hospital'
import {
  type DepartmentFilter as Filter,
  getDepartSubset,
  updateDepartmentRangeFilter,
} from '@/services/plan/plans'
import { useDispatch } from '@/store'

/**
 * Serves as both label and value of the first option, so it shares the `depart` array with real
 * ids.
 */
const ALL = '全部'

/** Chooses the departments that a plan is for. */
export function DepartmentFilter({ route }: ScreenProps<TrainPlanScreens, 'DepartmentFilter'>) {
  const dispatch = useDispatch()
  const { goBack } = useNavigation()
  const { record: departments, ...loading } = useRecord(
    'departments',
    async () => withStored(await dispatch(getDepartSubset(0)), route.params),
    '查询科室出错',
  )

  function save({ depart }: Filter) {
    // Without the list, no id could be matched to a name, and the plan's departments would be
    // saved as none.
    if (!departments) throw { msg: '科室还没有加载，请稍后再试' }
    // Follows the order of the list, not of the choice, so ids and names agree by position. If
    // "全部" is among the chosen values, it wins and these are ignored.
    const chosen = departments.filter(({ value }) => depart.includes(value))
    const ids = chosen.map(({ value }) => value)
    dispatch(
      updateDepartmentRangeFilter(
        depart.includes(ALL)
          ? { depart: [ALL] }
          : { depart: ids, departId: ids.join(), departlabel: chosen.map(({ label }) => label) },
      ),
    )
    goBack()
  }

  return (
    <FilterSheet<Filter> initialValues={{ depart: [ALL], ...route.params }} onSubmit={save}>
      {departments ? (
        <FormField
          name="depart"
          component={TagSelect}
          label="培训科室"
          labelConfig={{ labelBold: true }}
          options={[{ label: ALL, value: ALL }, ...departments]}
        />
      ) : (
        <Notice {...loading} isSmall />
      )}
    </FilterSheet>
  )
}

/**
 * Adds the departments that a plan is already for, but that the server's list lacks, such as single wards.
 * Otherwise they would be removed from the plan.
 */
function withStored(
  departments: Branch[],
  { depart = [], departlabel = [] }: Partial<Filter> = {},
) {
  // With "7" (内科) in the list and a plan for "7" and "31" named 内科 and 一病区, "7" is known. That
  // leaves the id "31" and the name 一病区, which become one further option. The pairing goes by
  // position, so `depart` and `departlabel` must be in the same order; an id without a name is
  // shown as itself.
  const known = departments.filter(({ value }) => depart.includes(value))
  const ids = depart.filter((id) => id !== ALL && !known.some(({ value }) => value === id))
  const names = departlabel.filter((name) => !known.some(({ label }) => label === name))
  return [...departments, ...ids.map((id, index) => ({ value: id, label: names[index] ?? id }))]
}
