import { useState } from 'react'
import { ScrollView, StyleSheet } from 'react-native'
import { Empty } from '@/components/Empty'
import { HomeListTitle } from '@/components/HomeListTitle'
import { Notice } from '@/components/Notice'
import { WhiteSearchBar } from '@/components/Search/WhiteSearchBar'
import { Tabs } from '@/components/Tabs'
import { useRecord } from '@/hooks/useRecord'
import type { MeetScreens, ScreenProps } from '@/routes/routes'
import { getMeetExpertList } from '@/services/meet/experts'
import { useDispatch } from '@/store'
import { SessionCard } from './SessionCard'
import { dayOf, daysOf, sessionsOf } from './sessions'
import { useBackToOldSite } from './useBackToOldSite'

const ALL = '全部'

/** The experts of a meeting, grouped by session. */
export function MeetExpert({ route }: ScreenProps<MeetScreens, 'MeetExpert'>) {
  const { meetId } = route.params
  const dispatch = useDispatch()
  const [param, setParam] = useState('')
  const [day, setDay] = useState(ALL)
  useBackToOldSite(meetId)

  async function load() {
    const query = { meetId, needSchedule: 'Y', param, startTime: ALL } as const
    return sessionsOf((await dispatch(getMeetExpertList(query))).list)
  }
  const { record: sessions, ...loading } = useRecord(`${meetId} ${param}`, load, '专家加载失败')

  function search(text = '') {
    setParam(text)
    setDay(ALL)
  }
  const days = daysOf(sessions ?? [])
  const shown = sessions?.filter((session) => day === ALL || dayOf(session) === day)

  return (
    <>
      <WhiteSearchBar onSubmitEditing={({ nativeEvent }) => search(nativeEvent.text)} />
      {days.length > 0 && (
        <HomeListTitle long>
          <Tabs
            tabs={[ALL, ...days].map((name) => ({ label: name, value: name }))}
            currentTab={day}
            changeTab={setDay}
          />
        </HomeListTitle>
      )}
      {shown ? (
        <ScrollView contentContainerStyle={styles.content} keyboardShouldPersistTaps="handled">
          {shown.map((session) => (
            <SessionCard key={session.id} session={session} meetId={meetId} />
          ))}
          {!shown.length && <Empty />}
        </ScrollView>
      ) : (
        <Notice {...loading} />
      )}
    </>
  )
}

const styles = StyleSheet.create({
  content: { gap: 10, paddingVertical: 10, paddingHorizontal: 20 },
})
