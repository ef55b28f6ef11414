/*
 * Offers the question types as chips and the topics of the chosen type as cells. Another type
 * makes `useRecord` ask the server for its topics, whereas the search text only filters the topics
 * that are already loaded. A press on a topic opens the practice screen with both choices.
 */
import { useState } from 'react'
import { ScrollView, StyleSheet, Text, View } from 'react-native'
import { Cell } from '@/components/Cell'
import { Empty } from '@/components/Empty'
import { Chips } from '@/components/Form/Chips'
import { Notice } from '@/components/Notice'
import { highlightKeyword } from '@/components/Search/highlightKeyword'
import { theme } from '@/components/theme'
import { useNavigation } from '@/hooks/useNavigation'
import { useRecord } from '@/hooks/useRecord'
import { queryQuestionTag } from '@/services/exam/banks'
import { useDispatch } from '@/store'
import { allTypes, CHOICE } from '../questions'

/** Lets the user choose a type of question and a topic to practise. */
export function QuestionList({ param }: { param: string }) {
  const dispatch = useDispatch()
  const { navigate } = useNavigation()
  // Held as a number, so the values of the chips pass through `Number` both when they are compared
  // and when they are stored. Under `===` a text '31' would never equal 31.
  const [questionType, setType] = useState(CHOICE)
  const { record, ...loading } = useRecord(questionType, () =>
    dispatch(queryQuestionTag({ questionType })),
  )
  // Undefined as long as nothing has loaded, which shows the notice. An empty array means that no
  // topic contains the text, which shows `Empty`. The match is case-sensitive.
  const tags = record?.filter((tag) => tag.includes(param))

  return (
    <ScrollView contentContainerStyle={styles.content}>
      <Text style={styles.label}>题型选择</Text>
      <View style={styles.types}>
        <Chips
          role="radio"
          options={allTypes}
          isChosen={({ value }) => Number(value) === questionType}
          onPress={({ value }) => setType(Number(value))}
        />
      </View>
      <Text style={styles.label}>专题选择</Text>
      {tags?.map((questionTag, place) => (
        <Cell
          key={questionTag}
          title={highlightKeyword(param, questionTag)}
          borderTop={place > 0}
          onPress={() =>
            navigate('Exam', { screen: 'QuestionDetail', params: { questionType, questionTag } })
          }
        />
      ))}
      {!tags && <Notice {...loading} />}
      {tags?.length === 0 && <Empty />}
    </ScrollView>
  )
}

const styles = StyleSheet.create({
  content: { paddingBottom: 20 },
  label: {
    ...theme.text.large,
    padding: 20,
    paddingBottom: 12,
    color: theme.black,
    fontWeight: 'bold',
  },
  types: { padding: 12, marginHorizontal: 20, borderRadius: 12, backgroundColor: theme.white },
})
