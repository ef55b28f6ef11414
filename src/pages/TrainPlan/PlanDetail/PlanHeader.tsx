/*
 * Shows the head of a plan: its name, type, time and status, and a link to its parent plan if it
 * has one. The detail page and the completion form both use it, so a change here affects both.
 */
import { useNavigation } from '@react-navigation/native'
import { StyleSheet, Text, View } from 'react-native'
import { Icon } from '@/components/Icon'
import { IconLine } from '@/components/IconLine'
import { TextButton } from '@/components/TextButton'
import { theme } from '@/components/theme'
import type { ScreenProps, TrainPlanScreens } from '@/routes/routes'
import { type HospitalPlan, readPlanType } from '@/services/plan/plans'
import { PlanStatusTag } from '../PlanStatusTag'

/**
 * A plan without a time shows "-". The `!!` before `fid` matters: an empty string would otherwise
 * be rendered itself, and React Native allows no text outside of `Text`.
 */
export const PlanHeader = ({ plan }: { plan: HospitalPlan }) => (
  <View style={styles.header}>
    <Text role="heading" style={styles.name}>
      {plan.planName}
    </Text>
    <IconLine icon="cap" text={readPlanType(plan).type} />
    <View style={styles.line}>
      <View style={styles.time}>
        <IconLine icon="clock" text={`时间：${plan.planTime ?? '-'}`} />
      </View>
      <PlanStatusTag {...plan} />
    </View>
    {!!plan.fid && <FatherPlan id={plan.fid} name={plan.fatherPlanName} />}
  </View>
)

/**
 * `popTo` shows the parent in a detail page that is already in the stack, if there is one, so
 * going up through several parents doesn't pile up pages. An empty name falls back to the general
 * text, just like a missing one.
 */
function FatherPlan({ id, name }: { id: string; name?: string }) {
  const { popTo } = useNavigation<ScreenProps<TrainPlanScreens, 'PlanDetail'>['navigation']>()
  return (
    <View style={styles.father}>
      <Icon name="flag" size={16} color={theme.slate} />
      <Text numberOfLines={1} style={styles.fatherName}>
        {name || '父级培训'}
      </Text>
      <TextButton
        hasArrow
        text="查看"
        aria-label="查看父级培训"
        onPress={() => popTo('PlanDetail', { id })}
      />
    </View>
  )
}

/**
 * `flex: 1` with `minWidth: 0` lets a long parent name be cut off, so that the button beside it
 * keeps its place.
 */
const styles = StyleSheet.create({
  header: { gap: 8, padding: 20, backgroundColor: theme.white },
  name: { ...theme.text.title, color: theme.black, fontWeight: 'bold' },
  line: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  time: { flex: 1 },
  father: {
    minHeight: 44,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    paddingHorizontal: 12,
    borderRadius: 8,
    backgroundColor: theme.backgroundColor,
  },
  fatherName: { ...theme.text.normal, flex: 1, minWidth: 0, color: theme.black },
})
