/*
 * Puts together the page of one webcast and holds the state that its parts share. `useWebcast`
 * loads the record, and its gate decides whether the chat room is active and whether the join bar
 * appears. `useStream` supplies the address: with one the player is shown, without one the cover.
 * The join bar at the foot reports the meeting back up, for the header, the cover and `useGates`.
 */
import { useIsFocused } from '@react-navigation/native'
import { useState } from 'react'
import { Platform, StyleSheet, View } from 'react-native'
import { AboveKeyboard } from '@/components/AboveKeyboard'
import { Header } from '@/components/Header'
import { useLightStatusBar } from '@/components/Header/statusBar'
import { MeetJoinWrapper } from '@/components/Meet/MeetJoinWrapper'
import { theme } from '@/components/theme'
import { useLoginChanges } from '@/hooks/useLoginChanges'
import { useSharedPage } from '@/hooks/useSharedPage'
import type { ScreenProps, WebcastScreens } from '@/routes/routes'
import { type AdvertItem, venuesOf } from '@/services/live/webcasts'
import { BasicInfo, type LoadedMeeting } from './BasicInfo'
import { ChatInputBar } from './Comments/ChatInputBar'
import { UserCount } from './Comments/UserCount'
import { useRoom } from './Comments/useRoom'
import { Cover } from './Cover'
import { AdvertDetail, isVideo } from './Introduce/AdvertDetail'
import { Player } from './Player'
import { ReportMeeting } from './ReportMeeting'
import { sharedWebcast } from './ShareWebcast'
import { StatusPill } from './StatusPill'
import { TabBar } from './TabBar'
import { TabContent } from './TabContent'
import { Tab, type TabValue, tabsOf } from './tabs'
import { useGates } from './useGates'
import { useStream } from './useStream'
import { useWebcast } from './useWebcast'
import { Venues } from './Venues'

export function WebcastDetail(screen: ScreenProps<WebcastScreens, 'WebcastDetail'>) {
  const { route, navigation } = screen
  const { liveId } = route.params
  const isFocused = useIsFocused()
  const { record: opened, recheck, ...loading } = useWebcast(screen)
  // Filled from below by `ReportMeeting`, once `MeetJoinWrapper` has the meeting.
  const [meeting, setMeeting] = useState<LoadedMeeting>()
  // The room is active only while the page is in focus and a loaded webcast has no gate.
  const room = useRoom(liveId, isFocused && !!opened && !opened.gate)
  const { source, ...stream } = useStream(opened, recheck, isFocused)
  const [isFull, setFull] = useState(false)
  // Leaves full screen when a stream ends, so that the next video starts in the page.
  if (isFull && !source) setFull(false)
  // Stays undefined until the viewer picks a tab, so the default can still change. Before loading
  // it is the chat, and for the webcast in `config.featuredLiveId` it becomes the booths once the
  // record arrives. Storing a default here would fix it too early.
  const [chosenTab, setTab] = useState<TabValue>()
  const [advert, setAdvert] = useState<AdvertItem>()
  useGates({ navigation, opened, recheck, meeting: meeting?.meetInfo })
  useSharedPage(opened ? sharedWebcast(opened.webcast) : {})
  // The loaded meeting includes the registration of the account that has just signed out.
  useLoginChanges({ onSignOut: () => setMeeting(undefined) })
  useLightStatusBar()

  const tab = chosenTab ?? tabsOf(opened)[0]?.value ?? Tab.CHAT
  // Set only while registration is what holds the viewer back. Once that gate is gone the join bar
  // unmounts, but `meeting` keeps its value, so the pill in the header still shows the phase.
  const meetId = opened?.gate === 'MEETING' ? opened.webcast.meetId : undefined

  // Replaces the whole history with one new page. Going back therefore doesn't lead through the
  // halls seen before, and the tab, advert and meeting of the old webcast don't carry over.
  function changeVenue(cvId: string) {
    navigation.reset({ index: 0, routes: [{ name: 'WebcastDetail', params: { liveId: cvId } }] })
  }

  // In full screen the body is hidden but stays mounted, so the chat, the open tab and the join
  // bar keep their state. The main player is muted while an advert's video is open, so that the
  // two don't sound together.
  return (
    <AboveKeyboard enabled={Platform.OS === 'android'}>
      {!isFull && (
        <Header
          bgColor="transparent"
          statusBarColor="#000"
          rightRender={() => <StatusPill phase={meeting?.meetInfo.meetStatus} />}
        />
      )}
      {opened && source ? (
        <Player
          {...stream}
          webcast={opened.webcast}
          uri={source}
          userCount={<UserCount room={room} />}
          muted={isVideo(advert)}
          fullScreen={isFull}
          onEnterFullScreen={() => setFull(true)}
          onExitFullScreen={() => setFull(false)}
          onError={loading.reload}
        />
      ) : (
        <Cover {...{ opened, loading, isFocused }} meeting={meeting?.meetInfo} />
      )}
      <View style={[styles.body, isFull && styles.hidden]}>
        {opened && (
          <>
            <BasicInfo webcast={opened.webcast} meeting={meetId ? meeting : undefined} />
            <Venues venues={venuesOf(opened)} liveId={liveId} onChoose={changeVenue} />
          </>
        )}
        <TabBar opened={opened} tab={tab} onTab={setTab} />
        <View style={[styles.body, styles.content]}>
          {opened && <TabContent tab={tab} opened={opened} room={room} onOpen={setAdvert} />}
        </View>
        {meetId && (
          <MeetJoinWrapper
            id={meetId}
            liveId={liveId}
            render={(meeting) => <ReportMeeting {...meeting} onChange={setMeeting} />}
          />
        )}
        {room.chatId && tab === Tab.CHAT && <ChatInputBar message={room.ownMessage} />}
      </View>
      {advert && <AdvertDetail item={advert} onClose={() => setAdvert(undefined)} />}
    </AboveKeyboard>
  )
}

/**
 * `minHeight: 0` lets these boxes shrink below their content on the web, so the lists inside them
 * scroll instead of stretching the page.
 */
const styles = StyleSheet.create({
  body: { flex: 1, minHeight: 0 },
  content: { backgroundColor: theme.white },
  hidden: { display: 'none' },
})
