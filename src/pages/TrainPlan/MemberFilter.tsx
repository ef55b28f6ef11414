/*
 * Lets the user choose the staff that a plan is for by title, level, education and kind of
 * employment. The fields are drawn from the table `FIELDS`; the chosen values go to the store, and
 * the page closes.
 */
import { FilterSheet } from '@/components/Form/FilterSheet'
import { FormField } from '@/components/Form/FormField'
import { TagSelect } from '@/components/Form/TagSelect'
import { useNavigation } from '@/hooks/useNavigation'
import type { ScreenProps, TrainPlanScreens } from '@/routes/routes'
import {
  everyMember,
  type MemberFilter as Filter,
  updateMemberRangeFilter,
} from '@/services/plan/plans'
import { useDispatch } from '@/store'

/** Chooses the groups of staff that a plan is for. */
export function MemberFilter({ route }: ScreenProps<TrainPlanScreens, 'MemberFilter'>) {
  const dispatch = useDispatch()
  const { goBack } = useNavigation()

  // The store is updated before the page closes. Nothing is sent to the server here.
  function save(chosen: Filter) {
    dispatch(updateMemberRangeFilter(chosen))
    goBack()
  }

  // The route's parameters come last, so an earlier choice replaces the defaults of `everyMember`
  // field by field.
  return (
    <FilterSheet<Filter> initialValues={{ ...everyMember, ...route.params }} onSubmit={save}>
      {FIELDS.map(({ options, ...field }) => (
        <FormField
          key={field.name}
          {...field}
          component={TagSelect}
          labelConfig={{ labelBold: true }}
          options={['全部', ...options].map((value) => ({ label: value, value }))}
        />
      ))}
    </FilterSheet>
  )
}

/**
 * `name` must be a key of the filter, as it binds the field to the form. The options are both
 * shown and stored, so changing a text here also changes what is saved. "全部" is added when the
 * fields are drawn.
 */
const FIELDS = [
  { name: 'title', label: '职称', options: ['初级', '高级', '副高', '正高'] },
  { name: 'level', label: '能级', options: ['N0', 'N1', 'N2', 'N3', 'N4'] },
  { name: 'education', label: '学历', options: ['中专', '大专', '本科', '研究生', '博士生'] },
  {
    name: 'formal',
    label: '是否正式员工',
    options: ['正式', '实习护士', '进修护士', '规培护士'],
  },
]
