/*
 * Lists the shift combinations and opens a single popup for both changing and adding them. The
 * content of the sheet decides whether the popup is mounted, and content without an id stands for
 * a new combination. The reload function from the hook serves twice: in the notice that replaces a
 * missing or empty list, and as the popup's refresh.
 */
import { ScrollView, StyleSheet } from 'react-native'
import { useSheet } from '@/components/Modal/useSheet'
import { Notice } from '@/components/Notice'
import { SubmitBar } from '@/components/SubmitBar'
import type { ScheduleScreens, ScreenProps } from '@/routes/routes'
import type { ShiftType } from '@/services/schedule/shiftRecords'
import { useCombinations } from '../useCombinations'
import { CombinationItem } from './CombinationItem'
import { EditPopup } from './EditPopup'

/** Combinations of shifts that often follow each other. With `onSelect`, the user chooses one of them. */
export function WorkGroup({ route, navigation }: ScreenProps<ScheduleScreens, 'WorkGroup'>) {
  // The params are spread last, so they replace the undefined defaults, and a route without params
  // leaves both undefined. Without a `selectedId`, the comparison below runs against the text
  // "undefined", which matches no numeric id.
  const { selectedId, onSelect } = { selectedId: undefined, onSelect: undefined, ...route.params }
  const { list, ...loading } = useCombinations()
  const editor = useSheet<{ id?: number; types: ShiftType[] }>()

  return (
    <>
      <ScrollView contentContainerStyle={styles.list}>
        {list?.length ? (
          list.map((combination) => (
            <CombinationItem
              key={combination.id}
              combination={combination}
              isSelected={String(combination.id) === String(selectedId)}
              onEdit={() => editor.open(combination)}
              onSelect={
                onSelect &&
                (() => {
                  // The choice is handed over before this screen is left.
                  onSelect(combination)
                  navigation.goBack()
                })
              }
            />
          ))
        ) : (
          <Notice {...loading} />
        )}
      </ScrollView>
      <SubmitBar label="添加组合" submit={() => editor.open({ types: [] })} />
      {editor.content && (
        <EditPopup {...editor.content} refresh={loading.reload} onClose={editor.close} />
      )}
    </>
  )
}

const styles = StyleSheet.create({ list: { gap: 12, padding: 20 } })
