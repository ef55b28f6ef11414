import { PagedList } from '@/components/PagedList'
import { SubmitBar } from '@/components/SubmitBar'
import { CoupeTabs } from '@/components/Tabs'
import { usePagedList } from '@/hooks/usePagedList'
import { useTab } from '@/hooks/useTab'
import type { ExamScreens, ScreenProps } from '@/routes/routes'
import { getMyCreatedRooms, getMyParticipatedRooms } from '@/services/battleRoom'
import { useDispatch } from '@/store'
import { RoomCard } from './RoomCard'
import { useJoin } from './useJoin'

/** The battles (quizzes against other users) that the user has created, and those that she has joined. */
export function BattleRoom({ navigation }: ScreenProps<ExamScreens, 'BattleRoom'>) {
  const dispatch = useDispatch()
  const [tab, setTab] = useTab(TABS, 'CREATED')
  const list = usePagedList(
    { tab },
    ({ tab: _, ...query }) =>
      dispatch(tab === 'CREATED' ? getMyCreatedRooms(query) : getMyParticipatedRooms(query)),
    { failureText: '获取失败', isVolatile: true },
  )
  const askForCode = useJoin(list.refresh)

  return (
    <>
      <CoupeTabs tabs={TABS} currentTab={tab} changeTab={setTab} />
      <PagedList list={list} renderRow={(room) => <RoomCard room={room} />} />
      <SubmitBar
        label={tab === 'CREATED' ? '新建作战' : '加入房间'}
        submit={tab === 'CREATED' ? () => navigation.navigate('CreateRoom') : askForCode}
      />
    </>
  )
}

const TABS = [
  { label: '我建立的', value: 'CREATED' },
  { label: '我参与的', value: 'PARTICIPATED' },
] as const
