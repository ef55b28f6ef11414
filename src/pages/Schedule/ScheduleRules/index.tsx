/*
 * Lists three scheduling rules with their current values in words, and opens a screen to change
 * each of them. For the excluded nurses and the shift cycle, that screen gets a callback, which
 * reshapes the choice and passes it to `save` from `useRules`. The limits per day open a screen
 * without a callback. The link texts come from `ruleText` and follow the loaded rules.
 */
import { StyleSheet, View } from 'react-native'
import { SingleLink } from '@/components/Form/SingleLink'
import { Notice } from '@/components/Notice'
import { SubmitBar } from '@/components/SubmitBar'
import { theme } from '@/components/theme'
import { useNavigation } from '@/hooks/useNavigation'
import type { CheckedRow } from '@/routes/routes'
import { ruleData } from '@/services/schedule/department'
import type { ShiftType } from '@/services/schedule/shiftRecords'
import { ruleText } from './ruleTexts'
import { useRules } from './useRules'

/** The rules of the automatic schedule. */
export function ScheduleRules() {
  const { navigate } = useNavigation()
  const { rules, save, department, ...loading } = useRules()
  if (!rules) return <Notice {...loading} />

  // The rows can include unticked ones, so they are filtered first. The saved list replaces the
  // former one, and ticking nobody saves an empty list.
  function setUsers(rows: CheckedRow[]) {
    const ticked = rows.filter(({ checked }) => checked)
    const users = ticked.map(({ id, label }) => ({ userName: label, userId: id }))
    save('NOT_JOIN_USER_LIST', users)
  }
  const chooseUsers = () =>
    navigate('MultipleSearch', {
      title: '不进行自动排班人员',
      api: '/nurseScheduling/info/addressBookUser',
      fieldNames: { _search: department, id: 'userId', label: 'userName' },
      selectedList: ruleData(rules, 'NOT_JOIN_USER_LIST').map(({ userId }) => userId),
      onSubmit: setUsers,
    })

  // The id of the chosen group is copied into each shift, as the rule's data is just a list of
  // shifts. `chooseCycle` reads it back from the first shift to preselect the group, so with an
  // empty list nothing is preselected.
  function setCycle({ id: groupLineId, types }: { id: number; types: ShiftType[] }) {
    const shifts = types.map(({ name, id, groupId, color }) => {
      return { name, id, groupId, color, groupLineId }
    })
    save('CYCLE', shifts)
  }
  const chooseCycle = () =>
    navigate('Schedule', {
      screen: 'WorkGroup',
      params: { selectedId: ruleData(rules, 'CYCLE')[0]?.groupLineId, onSelect: setCycle },
    })

  // `as const` keeps each `code` a literal, which `ruleText` needs to match a rule with the type
  // of its data.
  const fields = [
    { label: '不进行自动排班人员', code: 'NOT_JOIN_USER_LIST', open: chooseUsers },
    { label: '轮班规则', code: 'CYCLE', open: chooseCycle },
    {
      label: '每天班种人数限制',
      code: 'TYPE_NUM_MIN',
      // No `save` here: `useRules` accepts only the other two codes.
      open: () => navigate('Schedule', { screen: 'WorkTypeLimit' }),
    },
  ] as const
  return (
    <>
      <View style={styles.page}>
        {fields.map(({ label, code, open }) => (
          <SingleLink
            key={code}
            label={label}
            placeholder="去设置"
            input={{ ...UNBOUND, name: code, value: { label: ruleText(rules, code) ?? '' } }}
            meta={{}}
            onPress={open}
          />
        ))}
      </View>
      <SubmitBar isDisabled label="排班预览" />
    </>
  )
}

/** `SingleLink` expects the binding of a form. Here there is no form: a rule is saved once it is chosen. */
const UNBOUND = { onChange() {}, onBlur() {}, onFocus() {} }

const styles = StyleSheet.create({
  page: { flex: 1, paddingHorizontal: 20, backgroundColor: theme.white },
})
