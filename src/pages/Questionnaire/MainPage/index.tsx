/*
 * Shows the questionnaires as a paged list under a search bar. Submitting the bar sets param,
 * which feeds both the query and the keyword highlighted in the cards. A tap opens Detail with the
 * type that the card has chosen.
 */
import { useEffect, useState } from 'react'
import { PagedList } from '@/components/PagedList'
import { WhiteSearchBar } from '@/components/Search/WhiteSearchBar'
import { usePagedList } from '@/hooks/usePagedList'
import type { QuestionnaireScreens, ScreenProps } from '@/routes/routes'
import { getDynamicForms } from '@/services/questionnaire'
import { useDispatch } from '@/store'
import { eventBus } from '@/utils/eventBus'
import { QuestionnaireCard } from '../QuestionnaireCard'

export function MainPage({ navigation }: ScreenProps<QuestionnaireScreens, 'MainPage'>) {
  const dispatch = useDispatch()
  // Changes when the search is submitted, not while the user types, so half a word starts no
  // query.
  const [param, setParam] = useState('')
  const list = usePagedList({ param }, (query) => dispatch(getDynamicForms(query)), {
    isVolatile: true,
  })
  // Taken out of the list so that the effect below subscribes again when refresh changes, not
  // whenever the list object does.
  const { refresh } = list

  // The user may come back to this list before the server has her answers.
  useEffect(() => eventBus.on('@questionnaire-sent', refresh), [refresh])

  return (
    <>
      <WhiteSearchBar onSubmitEditing={({ nativeEvent }) => setParam(nativeEvent.text ?? '')} />
      <PagedList
        list={list}
        renderRow={(questionnaire) => (
          <QuestionnaireCard
            questionnaire={questionnaire}
            keyword={param}
            onPress={(type) => navigation.navigate('Detail', { id: questionnaire.id, type })}
          />
        )}
      />
    </>
  )
}
