/*
 * Shows one plan in the list: name, type, the first line of its contents, time and status. A tap
 * is passed to the caller, who opens the plan.
 */
import { StyleSheet, Text, View } from 'react-native'
import { IconLine } from '@/components/IconLine'
import { ListCard } from '@/components/ListCard'
import { theme } from '@/components/theme'
import { type HospitalPlan, readPlanType } from '@/services/plan/plans'
import { PlanStatusTag } from '../PlanStatusTag'

/**
 * The line for the contents is left out if there are none, whereas a missing time shows as "-".
 */
export const PlanCard = ({ plan, onPress }: { plan: HospitalPlan; onPress: () => void }) => (
  <ListCard
    title={plan.planName}
    aside={<Text style={styles.text}>{readPlanType(plan).type}</Text>}
    onPress={onPress}
  >
    {plan.planInfo && (
      <Text numberOfLines={1} style={styles.text}>
        {plan.planInfo}
      </Text>
    )}
    <View style={styles.foot}>
      <View style={styles.time}>
        <IconLine icon="clock" text={`时间：${plan.planTime ?? '-'}`} />
      </View>
      <PlanStatusTag {...plan} />
    </View>
  </ListCard>
)

/**
 * The time takes the free width and so pushes the status to the right edge.
 */
const styles = StyleSheet.create({
  text: { ...theme.text.small, color: theme.slate },
  foot: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  time: { flex: 1 },
})
