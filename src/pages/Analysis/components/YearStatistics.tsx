/*
 * Loads one year's record and shows its totals and a ranking, with a menu in the navigation header
 * to change the year. It knows nothing of the record's shape: the caller passes `load` and two
 * functions that turn the record into figures and rows. Choosing a year changes the state, which
 * changes the key given to `useRecord` and rebuilds the menu.
 */
import { useNavigation } from '@react-navigation/native'
import { useLayoutEffect, useState } from 'react'
import { Card } from '@/components/Card'
import { TextMenu } from '@/components/Menu'
import { Notice } from '@/components/Notice'
import { useRecord } from '@/hooks/useRecord'
import { DarkPage } from './DarkPage'
import { type Ranked, Ranking } from './Ranking'
import { type Figure, StatisticsCard } from './StatisticsCard'

type YearStatisticsProps<YearRecord> = {
  /** The newest one first. */
  years: number[]
  load: (year: number) => Promise<YearRecord>
  figuresOf: (record: YearRecord) => Figure[]
  /** What the ranking lists, such as "课程". */
  noun: string
  rankingOf: (record: YearRecord) => Ranked[] | undefined
}

/** The totals of one year, and its five most popular courses or meetings. */
export function YearStatistics<YearRecord>({
  years,
  load,
  figuresOf,
  noun,
  rankingOf,
}: YearStatisticsProps<YearRecord>) {
  const navigation = useNavigation()
  // `years[0]` counts only on the first render; the default 0 covers an empty list.
  const [year = 0, setYear] = useState(years[0])
  const { record, ...loading } = useRecord(year, () => load(year), '获取失败')

  // `years` is a dependency, so callers must keep the same array between renders, or the header
  // options would be set again after each one.
  useLayoutEffect(() => {
    const items = years.map((one) => ({
      label: `${one}年度`,
      isCurrent: one === year,
      onPress: () => setYear(one),
    }))
    navigation.setOptions({ headerRight: () => <TextMenu text={`${year}年度`} items={items} /> })
  }, [navigation, years, year])

  // The rows are cut to five but not sorted, so the record's own order decides which ones are
  // shown.
  return (
    <DarkPage>
      {record ? (
        <>
          <StatisticsCard items={figuresOf(record)} />
          <Ranking title={`${year}年度最受欢迎${noun}TOP5`} rows={rankingOf(record)?.slice(0, 5)} />
        </>
      ) : (
        <Card>
          <Notice {...loading} isSmall />
        </Card>
      )}
    </DarkPage>
  )
}
