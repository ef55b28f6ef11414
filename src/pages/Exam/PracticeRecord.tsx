/*
 * Lists earlier practices, which a search text can narrow. A submitted search changes `param`, and
 * with it the query of `usePagedList`. A press on a card opens the result of that practice, while
 * its button opens `PracticeOptionsPopup` for the same topic.
 */
import { useState } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { Button } from '@/components/Button'
import { InfoRow } from '@/components/InfoRow'
import { ListCard } from '@/components/ListCard'
import { PagedList } from '@/components/PagedList'
import { highlightKeyword } from '@/components/Search/highlightKeyword'
import { WhiteSearchBar } from '@/components/Search/WhiteSearchBar'
import { theme } from '@/components/theme'
import { usePagedList } from '@/hooks/usePagedList'
import type { ExamScreens, ScreenProps } from '@/routes/routes'
import { getQuestionRecord } from '@/services/exam/banks'
import { useDispatch } from '@/store'
import { PracticeCounts } from './components/PracticeCounts'
import { PracticeOptionsPopup } from './components/PracticeOptionsPopup'
import { describePractice, practiceResultScreen } from './practiceRecords'

export function PracticeRecord({ navigation }: ScreenProps<ExamScreens, 'PracticeRecord'>) {
  const dispatch = useDispatch()
  // Set when the search is submitted and not with each keystroke, so typing alone doesn't change
  // the query.
  const [param, setParam] = useState<string>()
  // The topic of the open popup; undefined means that it is closed. The check below compares with
  // undefined instead of testing for a truthy value, so that a practice with an empty topic can
  // open the popup too.
  const [practised, setPractised] = useState<string>()
  // `mongoId` identifies a row in the list, and also leads to the practice's result.
  const list = usePagedList({ param }, (query) => dispatch(getQuestionRecord(query)), {
    keyOf: ({ mongoId }) => mongoId,
    isVolatile: true,
  })

  return (
    <>
      <WhiteSearchBar onSubmitEditing={({ nativeEvent }) => setParam(nativeEvent.text)} />
      <PagedList
        list={list}
        renderRow={(practice) => {
          const { mongoId, questionTag, startTime, endTime, totalCount } = practice
          // Yields the screen's name together with its params, so the list needn't know which
          // screen shows a result.
          const result = practiceResultScreen(mongoId)
          return (
            <ListCard
              title={highlightKeyword(param, questionTag)}
              aside={<Text style={styles.text}>[{describePractice(practice)}]</Text>}
              onPress={() => navigation.navigate(result.screen, result.params)}
            >
              <InfoRow isSmall label="练习时间" value={`${startTime} - ${endTime}`} />
              <PracticeCounts {...practice} />
              <View style={styles.foot}>
                <Text style={styles.text}>题数：{totalCount}道题</Text>
                <Button size="mini" label="继续练习" onPress={() => setPractised(questionTag)} />
              </View>
            </ListCard>
          )
        }}
      />
      {practised !== undefined && (
        <PracticeOptionsPopup questionTag={practised} onClose={() => setPractised(undefined)} />
      )}
    </>
  )
}

const styles = StyleSheet.create({
  text: { ...theme.text.small, color: theme.slate },
  foot: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
})
