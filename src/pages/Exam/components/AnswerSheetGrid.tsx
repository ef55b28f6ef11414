import { useDeferredValue } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { Touch } from '@/components/Touch'
import { theme } from '@/components/theme'
import type { AnswerStatus, QuestionItem } from '../questions'

type Cell = Pick<QuestionItem, 'id' | 'status' | 'qIndex'>

type AnswerSheetGridProps = {
  list: Cell[]
  /** The place of the question on screen, from 1. */
  currentIndex?: number
  /** Gets the place in the list, from 0. */
  onPress: (place: number) => void
}

/** The numbers of all questions. Their colours show which ones are answered, right or wrong. */
export function AnswerSheetGrid({ list, currentIndex, onPress }: AnswerSheetGridProps) {
  // The page or the sheet renders first: there may be hundreds of cells.
  const cells = useDeferredValue(list, NONE)
  return (
    <View style={styles.grid}>
      {cells.map(({ id, status, qIndex }, place) => (
        <AnswerSheetCell
          key={id}
          status={status}
          number={(qIndex || place) + 1}
          isCurrent={place + 1 === currentIndex}
          onPress={() => onPress(place)}
        />
      ))}
    </View>
  )
}

const NONE: Cell[] = []

type CellProps = { status: AnswerStatus; number: number; isCurrent: boolean; onPress: () => void }

function AnswerSheetCell({ status, number, isCurrent, onPress }: CellProps) {
  const { fill, ring, name } = looks[status]
  return (
    <Touch
      aria-label={`第${number}题，${name}`}
      aria-current={isCurrent}
      onPress={onPress}
      style={styles.cell}
    >
      <Text
        style={[
          styles.circle,
          { backgroundColor: fill, borderColor: isCurrent ? ring : theme.white },
          !!status && styles.answered,
        ]}
      >
        {number}
      </Text>
    </Touch>
  )
}

const looks: Record<AnswerStatus, { fill: string; ring: string; name: string }> = {
  '': { fill: '#F2F4F8', ring: theme.fieldBorder, name: '未答' },
  ANSWERED: { fill: theme.primaryColor, ring: '#80E5E5', name: '已答' },
  ERROR: { fill: '#F36B56', ring: '#F9B5AA', name: '答错' },
  RIGHT: { fill: '#32C074', ring: '#98DFB9', name: '答对' },
}

const styles = StyleSheet.create({
  grid: { flexDirection: 'row', flexWrap: 'wrap', rowGap: 12 },
  // Six cells fit in a line. With a fixed width, the cells of a shorter last line are aligned, too.
  cell: { width: '16.666%', alignItems: 'center' },
  circle: {
    ...theme.text.normal,
    width: 40,
    height: 40,
    borderWidth: 4,
    borderRadius: 20,
    color: '#A5AEC1',
    lineHeight: 32,
    textAlign: 'center',
    overflow: 'hidden',
  },
  answered: { color: theme.white },
})
