/*
 * Shows one wish with its reason, date and applicant, and a button to put it into the plan. The
 * card holds no state: the parent runs the request and passes `isBusy` back.
 */
import { StyleSheet, Text, View } from 'react-native'
import { Button } from '@/components/Button'
import { IconLine } from '@/components/IconLine'
import { ListCard } from '@/components/ListCard'
import { toast } from '@/components/Toast/toasts'
import { theme } from '@/components/theme'
import type { ScheduleWish } from '@/services/schedule/wishes'

type WishCardProps = { wish: ScheduleWish; isBusy: boolean; onFill: () => void }

export function WishCard({ wish, isBusy, onFill }: WishCardProps) {
  const { typeName, remark, date, userName = '', status } = wish
  // Any status other than 'Y' counts as not filled. A filled wish keeps a working button, which is
  // only relabelled and less prominent.
  const isFilled = status === 'Y'
  // The reason is cut after five lines, so pressing it shows the whole text in a toast. `||`
  // replaces an empty remark as well as a missing one.
  return (
    <ListCard title={typeName}>
      <Text numberOfLines={5} style={styles.text} onPress={() => toast.show(remark || '无')}>
        申请理由：{remark || '无'}
      </Text>
      <Text style={styles.text}>申请时间：{date}</Text>
      <View style={styles.foot}>
        <View style={styles.person}>
          <IconLine icon="user" text={`申请人 ${userName}`} />
        </View>
        <Button
          size="mini"
          type={isFilled ? undefined : 'primary'}
          label={isFilled ? '重填' : '填入'}
          disabled={isBusy}
          style={styles.button}
          onPress={onFill}
        />
      </View>
    </ListCard>
  )
}

const styles = StyleSheet.create({
  text: { ...theme.text.small, color: theme.slate },
  foot: { flexDirection: 'row', alignItems: 'center', gap: 12, paddingTop: 4 },
  person: { flex: 1 },
  button: { minWidth: 64 },
})
