/*
 * Combines the exam entrances and a searchable, paged list of question banks on one page. The
 * entrances are the list's header, so they scroll with it. A submitted search text becomes part of
 * the list's query and is also highlighted in the rows.
 */
import { useState } from 'react'
import { View } from 'react-native'
import { HomeSectionTitle } from '@/components/HomeSectionTitle'
import { PagedList } from '@/components/PagedList'
import { WhiteSearchBar } from '@/components/Search/WhiteSearchBar'
import { usePagedList } from '@/hooks/usePagedList'
import { getQuestionTagPrice } from '@/services/exam/banks'
import { useDispatch, useSelector } from '@/store'
import { QuestionListCard } from '../components/QuestionListCard'
import { HospitalExam } from './HospitalExam'
import { MyExam } from './MyExam'

/** The first page about exams: links to all others, and the question banks. */
export function Mine() {
  const dispatch = useDispatch()
  // Hides the user's own entrances from guests. The hospital section needs no such check here
  // because it decides for itself what to show.
  const isSignedIn = useSelector(({ auth }) => !!auth.token)
  // Changes when the search is submitted, not at each keystroke, so typing alone doesn't change
  // the query.
  const [param, setParam] = useState('')
  const list = usePagedList({ param }, (query) => dispatch(getQuestionTagPrice(query)), {
    failureText: '获取失败',
  })

  return (
    <>
      <WhiteSearchBar onSubmitEditing={({ nativeEvent }) => setParam(nativeEvent.text ?? '')} />
      <PagedList
        list={list}
        renderRow={(bank) => <QuestionListCard bank={bank} keyword={param} showPrice />}
        ListHeaderComponent={
          <View style={{ gap: 12, padding: 20, paddingBottom: 4 }}>
            <HospitalExam />
            {isSignedIn && <MyExam />}
            <HomeSectionTitle label="题库材料" />
          </View>
        }
      />
    </>
  )
}
