import { useState } from 'react'
import { ScrollView, StyleSheet } from 'react-native'
import { Notice } from '@/components/Notice'
import { SubmitBar } from '@/components/SubmitBar'
import type { ScheduleScreens, ScreenProps } from '@/routes/routes'
import type { ShiftType } from '@/services/schedule/shiftRecords'
import { useCombinations } from '../useCombinations'
import { CombinationItem } from './CombinationItem'
import { EditPopup } from './EditPopup'

/** Shifts that often follow each other. Some screens let her choose one here. */
export function WorkGroup({ route, navigation }: ScreenProps<ScheduleScreens, 'WorkGroup'>) {
  const { selectedId, onSelect } = { selectedId: undefined, onSelect: undefined, ...route.params }
  const { list, ...loading } = useCombinations()
  const [opened, setOpened] = useState<{ id?: number; types: ShiftType[] }>()

  return (
    <>
      <ScrollView contentContainerStyle={styles.list}>
        {list?.length ? (
          list.map((combination) => (
            <CombinationItem
              key={combination.id}
              combination={combination}
              isSelected={String(combination.id) === String(selectedId)}
              onEdit={() => setOpened(combination)}
              onSelect={
                onSelect &&
                (() => {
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
      <SubmitBar label="添加组合" submit={() => setOpened({ types: [] })} />
      {opened && (
        <EditPopup {...opened} refresh={loading.reload} onClose={() => setOpened(undefined)} />
      )}
    </>
  )
}

const styles = StyleSheet.create({ list: { gap: 12, padding: 20 } })
