import { StyleSheet, Text } from 'react-native'
import { Icon } from '@/components/Icon'
import { toast } from '@/components/Toast/toasts'
import { Touch } from '@/components/Touch'
import { theme } from '@/components/theme'
import { useSubmit } from '@/hooks/useSubmit'
import { addActionRecord, delActionRecord, type Position } from '@/services/recruit'
import { useDispatch } from '@/store'

export type PositionProps = { position: Position; onChange: (changed: Position) => void }

export function CollectButton({ position, onChange }: PositionProps) {
  const { id, isCollect } = position
  const dispatch = useDispatch()
  const isKept = isCollect === 'Y'

  const { submit } = useSubmit(async () => {
    await dispatch(isKept ? delActionRecord(id) : addActionRecord({ positionId: id }))
    onChange({ ...position, isCollect: isKept ? 'N' : 'Y' })
    toast.show(isKept ? '取消收藏！' : '收藏成功！')
  }, '操作失败')

  return (
    <Touch aria-pressed={isKept} style={styles.button} onPress={() => void submit()}>
      <Icon name={isKept ? 'starFilled' : 'star'} color={isKept ? theme.warnColor : theme.slate} />
      <Text style={styles.label}>收藏</Text>
    </Touch>
  )
}

const styles = StyleSheet.create({
  button: { alignItems: 'center', paddingHorizontal: 4 },
  label: { ...theme.text.tiny, color: theme.slate },
})
