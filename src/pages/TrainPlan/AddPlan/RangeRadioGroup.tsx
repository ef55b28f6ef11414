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

/** Whom a plan is for. Each choice is settled on a sheet of its own; without that, nothing changes. */
export function RangeRadioGroup({ input, ...props }: FormFieldProps<string>) {
  const dispatch = useDispatch()
  const { navigate } = useNavigation<ScreenProps<TrainPlanScreens, 'AddPlan'>['navigation']>()
  const { range, ...filter } = readPlanRange(input.value)
  /** What she has settled of the other kind, in case she returns to it. */
  const [other, setOther] = useState<typeof filter>()

  const settled = useSelector(({ plan }) => plan.range)
  const take = useStableCallback((chosen: PlanRange) => {
    if (chosen.range !== range) setOther(filter)
    input.onChange(JSON.stringify(chosen))
    dispatch(clearPlanRange())
  })
  useEffect(() => {
    if (settled) take(settled)
  }, [settled, take])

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
