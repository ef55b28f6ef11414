/*
 * Joins the search form and its results in a single scrolling list. `Filter` hands over its
 * values, the page keeps them in a ref and reloads the `nurses` record, and each result becomes a
 * `NurseRow`. The record also loads before the first search, but then yields an empty list without
 * a request.
 */
import { useRef, useState } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { Empty } from '@/components/Empty'
import { GradientBackground } from '@/components/GradientBackground'
import { PagedList } from '@/components/PagedList'
import { wholeList } from '@/components/PagedList/wholeList'
import { theme } from '@/components/theme'
import { useRecord } from '@/hooks/useRecord'
import { courseDuration } from '@/services/course/reports'
import type { StudyTimeQuery } from '@/services/course/types'
import { useDispatch } from '@/store'
import { Filter } from './Filter'
import { NurseRow } from './NurseRow'

/** Shows managers how much their hospital's nurses have studied. */
export function StudyStatistcs() {
  const dispatch = useDispatch()
  /** Undefined until the user has searched. */
  const filter = useRef<StudyTimeQuery>(undefined)
  // A change of the ref doesn't render the page, so this state is needed to remove the hint about
  // choosing conditions.
  const [hasSearched, setSearched] = useState(false)

  const nurses = useRecord(
    'nurses',
    async () => (filter.current ? (await dispatch(courseDuration(filter.current))).list : []),
    '查询失败',
  )

  return (
    <PagedList
      list={wholeList(nurses, ({ userId }) => userId)}
      renderRow={(nurse) => <NurseRow nurse={nurse} />}
      empty={hasSearched ? undefined : <Empty text="选择条件后点击“查询”" />}
      ListHeaderComponent={
        <>
          <GradientBackground style={styles.band} />
          <Filter
            onSubmit={(values) => {
              // Must come before `reload`, whose loader reads the ref. A state would still hold
              // the previous values at that moment. The promise is returned so that the form can
              // follow the search until it ends.
              filter.current = values
              setSearched(true)
              return nurses.reload()
            }}
          />
        </>
      }
      bar={
        <View style={styles.head}>
          <Text style={styles.title}>姓名/科室</Text>
          <Text style={[styles.title, styles.right]}>已学课程数量/时长</Text>
        </View>
      }
    />
  )
}

/**
 * `head` repeats the gap and the horizontal padding of the rows in `NurseRow`, so that the titles
 * stand above their columns.
 */
const styles = StyleSheet.create({
  band: { height: 80 },
  head: {
    flexDirection: 'row',
    gap: 12,
    paddingVertical: 12,
    paddingHorizontal: 20,
    backgroundColor: '#0E9C9C',
  },
  title: { ...theme.text.normal, flex: 1, color: theme.white, fontWeight: 'bold' },
  right: { textAlign: 'right' },
})
