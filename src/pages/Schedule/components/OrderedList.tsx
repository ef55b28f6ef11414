import type { ReactNode } from 'react'
import { FlatList, StyleSheet, Text, View } from 'react-native'
import { HomeSectionTitle } from '@/components/HomeSectionTitle'
import { SubmitBar } from '@/components/SubmitBar'
import { TextButton } from '@/components/TextButton'
import { Touch } from '@/components/Touch'
import { theme } from '@/components/theme'
import { useSubmit } from '@/hooks/useSubmit'
import { MoveButtons } from './MoveButtons'
import { useOrdering } from './useOrdering'

type OrderedListProps<Row> = {
  title: string
  rows: Row[]
  keyOf: (row: Row) => string | number
  textsOf: (row: Row) => { title: string; aside?: string; text?: string }
  /** Opens a row. While the order is being changed, a press selects the row instead. */
  onPress?: (row: Row) => void
  /** Stores the order and loads it again. */
  onSave: (rows: Row[]) => Promise<unknown>
  failureText: string
  /** Shown below the rows, except while their order is being changed. */
  foot?: ReactNode
}

/** A list whose order the user can change. */
export function OrderedList<Row>(props: OrderedListProps<Row>) {
  const { title, keyOf, textsOf, onPress, onSave, failureText, foot } = props
  const ordering = useOrdering(props.rows, keyOf)
  const { rows, isOrdering, isCurrent, select, start, end } = ordering
  const { submit, isBusy } = useSubmit(async () => {
    await onSave(rows)
    end()
  }, failureText)

  return (
    <>
      <View style={styles.head}>
        <HomeSectionTitle label={title} style={styles.title} />
        <TextButton
          type={isOrdering ? undefined : 'primary'}
          text={isOrdering ? '取消排序' : '点击排序'}
          disabled={isBusy || !rows.length}
          onPress={isOrdering ? end : start}
        />
      </View>
      <FlatList
        data={rows}
        keyExtractor={(row) => `${keyOf(row)}`}
        renderItem={({ item: row }) => {
          const { title: name, aside, text } = textsOf(row)
          const color = isCurrent(row) && styles.white
          const press = isOrdering ? select : onPress
          return (
            <Touch
              role={isOrdering ? 'radio' : 'link'}
              disabled={!press}
              aria-checked={isOrdering ? isCurrent(row) : undefined}
              style={[styles.row, isCurrent(row) && styles.current]}
              onPress={press && (() => press(row))}
            >
              <View style={styles.texts}>
                <Text style={[styles.name, color]}>
                  {name}
                  {aside && <Text style={[styles.text, color]}>{`  ${aside}`}</Text>}
                </Text>
                {!!text && <Text style={[styles.text, color]}>{text}</Text>}
              </View>
              {isCurrent(row) && <MoveButtons {...ordering} />}
            </Touch>
          )
        }}
      />
      {isOrdering ? <SubmitBar label="确定" submit={() => void submit()} isBusy={isBusy} /> : foot}
    </>
  )
}

const styles = StyleSheet.create({
  head: { flexDirection: 'row', alignItems: 'center', padding: 20 },
  title: { flex: 1 },
  row: {
    minHeight: 60,
    flexDirection: 'row',
    alignItems: 'center',
    paddingVertical: 8,
    paddingHorizontal: 20,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: theme.line,
    backgroundColor: theme.white,
  },
  current: { backgroundColor: theme.primaryColor },
  texts: { flex: 1, minWidth: 0 },
  name: { ...theme.text.large, color: theme.black },
  text: { ...theme.text.small, color: theme.slate },
  white: { color: theme.white },
})
