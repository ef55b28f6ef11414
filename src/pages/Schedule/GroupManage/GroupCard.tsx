import { StyleSheet, Text, View } from 'react-native'
import { Icon } from '@/components/Icon'
import { ListCard } from '@/components/ListCard'
import { Menu } from '@/components/Menu'
import { useDialog } from '@/components/Modal/dialog'
import { useSheet } from '@/components/Modal/useSheet'
import { Tag } from '@/components/Tag'
import { TextButton } from '@/components/TextButton'
import { showFailure, toast } from '@/components/Toast/toasts'
import { Touch } from '@/components/Touch'
import { theme } from '@/components/theme'
import { useNavigation } from '@/hooks/useNavigation'
import type { listGroups } from '@/services/schedule/shiftRecords'
import { deleteWorkGroup, updateWorkGroup } from '@/services/schedule/shifts'
import { useDispatch } from '@/store'
import { GroupForm } from './GroupForm'

type GroupCardProps = {
  group: ReturnType<typeof listGroups>[number]
  refresh: () => Promise<unknown>
}

/** A group of shift types, with the first two of them and a menu. */
export function GroupCard({ group, refresh }: GroupCardProps) {
  const { id, name, items, isDefault } = group
  const dispatch = useDispatch()
  const { navigate } = useNavigation()
  const { showConfirm } = useDialog()
  const form = useSheet()

  /** Throws a failure again, so that the dialog stays open for another try. */
  const carryOut = (task: () => Promise<unknown>, done: string, failed: string) => async () => {
    try {
      await task()
    } catch (reason) {
      showFailure(reason, failed)
      throw reason
    }
    toast.show(done)
    refresh()
  }
  const enable = () =>
    showConfirm({
      title: '提示',
      info: '启用本组？',
      onOk: carryOut(
        () => dispatch(updateWorkGroup({ id, name, isEnable: 'Y' })),
        '启用成功！',
        '启用失败',
      ),
    })
  const remove = () =>
    showConfirm({
      type: 'warn',
      title: '警告',
      info: '确定删除',
      onOk: carryOut(() => dispatch(deleteWorkGroup({ id })), '删除成功！', '删除失败'),
    })

  return (
    <ListCard
      title={`${name}（${items.length}）`}
      aside={
        <>
          {isDefault && <Tag type="success" text="使用中" />}
          <Menu
            label={`${name}，更多`}
            items={[
              { label: '启用本组', onPress: enable },
              { label: '编辑组名', onPress: () => form.open(true) },
              { label: '删除本组', onPress: remove },
            ]}
          >
            <Icon name="more" color={theme.slate} />
          </Menu>
        </>
      }
    >
      {items.slice(0, 2).map((type) => (
        <Touch
          key={type.id}
          role="link"
          style={styles.type}
          onPress={() =>
            navigate('Schedule', {
              screen: 'CreateWorkTime',
              params: { id: type.id, name: type.name },
            })
          }
        >
          <View style={styles.head}>
            <Text style={styles.name}>{type.name}</Text>
            <Tag text={type.timeStr} />
          </View>
          {!!type.rangeStr && <Text style={styles.range}>{type.rangeStr}</Text>}
        </Touch>
      ))}
      <View style={styles.foot}>
        <TextButton
          hasArrow
          text="查看详情"
          onPress={() => navigate('Schedule', { screen: 'ScheduleManage', params: { id, name } })}
        />
      </View>
      {form.content && <GroupForm group={group} refresh={refresh} onClose={form.close} />}
    </ListCard>
  )
}

const styles = StyleSheet.create({
  type: { minHeight: 44, justifyContent: 'center' },
  head: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  name: { ...theme.text.normal, color: theme.black },
  range: { ...theme.text.small, color: theme.slate },
  foot: { alignItems: 'center', paddingTop: 8 },
})
