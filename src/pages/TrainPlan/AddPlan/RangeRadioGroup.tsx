import { useNavigation } from '@react-navigation/native'
import { useEffect, useState } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { Radio } from '@/components/Form/CheckBox'
import { FieldBlock } from '@/components/Form/FieldBlock'
import type { FormFieldProps } from '@/components/Form/field'
import { theme } from '@/components/theme'
import { useStableCallback } from '@/hooks/useStableCallback'
import type { ScreenProps, TrainPlanScreens } from '@/routes/routes'
import { clearPlanRange, type PlanRange, readPlanRange } from '@/services/plan/plans'
import { useDispatch, useSelector } from '@/store'

/**
 * Chooses whether a plan is for departments or for groups of staff. A press opens a screen with the details.
 * The choice only changes if the user confirms them there.
 */
export function RangeRadioGroup({ input, ...props }: FormFieldProps<string>) {
  const dispatch = useDispatch()
  const { navigate } = useNavigation<ScreenProps<TrainPlanScreens, 'AddPlan'>['navigation']>()
  const { range, ...filter } = readPlanRange(input.value)
  /** The details of the other choice, in case the user returns to it. */
  const [other, setOther] = useState<typeof filter>()

  const confirmed = useSelector(({ plan }) => plan.range)
  const apply = useStableCallback((chosen: PlanRange) => {
    if (chosen.range !== range) setOther(filter)
    input.onChange(JSON.stringify(chosen))
    dispatch(clearPlanRange())
  })
  useEffect(() => {
    if (confirmed) apply(confirmed)
  }, [confirmed, apply])

  return (
    <FieldBlock {...props}>
      <View role="radiogroup" aria-label={props.label} style={styles.row}>
        {(['科室', '人员'] as const).map((kind) => (
          <Radio
            key={kind}
            option={{ label: kind, value: kind }}
            isSelect={range === kind}
            arrow
            onPress={() =>
              navigate(
                kind === '科室' ? 'DepartmentFilter' : 'MemberFilter',
                range === kind ? filter : other,
              )
            }
          />
        ))}
      </View>
      {range && <Text style={styles.text}>{describe({ range, ...filter })}</Text>}
    </FieldBlock>
  )
}

function describe({ range, ...filter }: PlanRange): string {
  if (range === '科室') {
    const names = filter.departlabel ?? []
    if (filter.depart?.includes('全部')) return names.join('、') || '我管理的全部科室'
    return names.join('、') || '还没有选择科室'
  }
  if (range !== '人员') return range ?? ''
  const { title = [], level = [], education = [], formal = [] } = filter
  const conditions = [title, level, education, formal].filter(
    (chosen) => chosen.length && !chosen.includes('全部'),
  )
  return conditions.map((chosen) => chosen.join('、')).join('；') || '全部人员'
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', columnGap: 30 },
  text: { ...theme.text.normal, color: theme.slate },
})
