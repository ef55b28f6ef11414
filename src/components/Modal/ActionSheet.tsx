/*
 * Shows a list of choices as a panel at the bottom of the screen and reports the chosen one.
 * `showActionSheet` builds the element and opens it under a fixed key; the component turns strings
 * and records into uniform rows. A press on a row closes the panel and passes `onSelect` on as the
 * follow-up. The hook adds a check that the user is still on the page.
 */
import { ScrollView, StyleSheet, Text, View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { useHasLeft } from '@/hooks/useHasLeft'
import { Card } from '../Card'
import { Icon } from '../Icon'
import type { IconName } from '../Icon/icons'
import { Touch } from '../Touch'
import { theme } from '../theme'
import { closePanel, showPanel } from './panels'
import { sheetStyles } from './sheetStyles'

/**
 * The fields that the sheet itself reads. A record may carry more, such as an id, which `onSelect`
 * gets back untouched.
 */
type ActionRecord = { name?: string; icon?: IconName; disabled?: boolean }

type ActionSheetOptions<Action> = {
  title?: string
  /** Texts, or records. */
  actions: Action[]
  /** The name of the field that holds a record's text. The default is "name". */
  actionKey?: string
  cancelText?: string
  /**
   * Removes only the cancel row. The back button and a press outside still close the sheet.
   */
  hideCancel?: boolean
  /**
   * Called only for a chosen row, not when the sheet is cancelled or dismissed.
   */
  onSelect?: (label: string, action: Action) => void
}

const KEY = 'action-sheet'

function ActionSheet<Action extends string | ActionRecord>(props: ActionSheetOptions<Action>) {
  const { title, actions, actionKey = 'name', cancelText = '取消', hideCancel, onSelect } = props
  const { bottom } = useSafeAreaInsets()

  // A string has no fields, so the lookup finds nothing and the string itself becomes the label. A
  // record `{ id: 3, name: 'A' }` gives the label "A" and stays whole as `action`.
  const rows = actions.map((action) => {
    const record = typeof action === 'string' ? {} : action
    const label = (record as Record<string, unknown>)[actionKey] || action
    return { action, label: String(label), ...(record as ActionRecord) }
  })

  // The label serves as the React key, so two actions need different texts. The first row gets a
  // separating line only below a title. The cancel row's margin keeps it clear of the bottom
  // inset.
  return (
    <Card style={sheetStyles.card}>
      {title && (
        <View style={sheetStyles.titleRow}>
          <Text numberOfLines={1} style={sheetStyles.title}>
            {title}
          </Text>
        </View>
      )}
      <ScrollView style={styles.list}>
        {rows.map(({ action, label, icon, disabled }, index) => (
          <Touch
            key={label}
            disabled={disabled}
            onPress={() => closePanel(KEY, () => onSelect?.(label, action))}
            style={[styles.row, (index > 0 || title) && styles.separated]}
          >
            {icon && <Icon name={icon} size={22} />}
            <Text style={[styles.label, disabled && styles.disabled]}>{label}</Text>
          </Touch>
        ))}
      </ScrollView>
      {!hideCancel && (
        <>
          <View style={styles.gap} />
          <Touch onPress={() => closePanel(KEY)} style={[styles.row, { marginBottom: bottom }]}>
            <Text style={styles.label}>{cancelText}</Text>
          </Touch>
        </>
      )}
    </Card>
  )
}

/**
 * Works without a hook, so it can be called outside components, but it doesn't check whether the
 * user has left the page.
 */
export const actionSheets = {
  showActionSheet<Action extends string | ActionRecord>(options: ActionSheetOptions<Action>) {
    const close = () => closePanel(KEY)
    const content = <ActionSheet {...options} />
    // The panel's label falls back to a general prompt if there is no title.
    const label = options.title ?? '请选择'
    showPanel({ key: KEY, place: 'bottom', label, content, onBack: close, onPressOutside: close })
  },
}

/**
 * `showActionSheet` shows a short list of choices at the bottom of the screen. It does nothing if the user
 * has left the page.
 */
export function useActionSheet(): typeof actionSheets {
  // A function, asked when the sheet is about to open and not at render, because a request may
  // have run in between.
  const hasLeft = useHasLeft()
  return {
    showActionSheet(options) {
      if (!hasLeft()) actionSheets.showActionSheet(options)
    },
  }
}

/**
 * Six rows of 54 take 324 of the list's 360, so a seventh is partly visible and the list scrolls.
 */
const styles = StyleSheet.create({
  list: { maxHeight: 360 },
  row: {
    minHeight: 54,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 10,
    paddingVertical: 10,
    paddingHorizontal: 20,
  },
  separated: { borderTopWidth: StyleSheet.hairlineWidth, borderTopColor: theme.line },
  label: { ...theme.text.large, flexShrink: 1, color: theme.black, textAlign: 'center' },
  disabled: { color: theme.grey },
  gap: { height: 8, backgroundColor: theme.backgroundColor },
})
