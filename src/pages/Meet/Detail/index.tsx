import { Header } from '@/components/Header'
import { type MeetJoinState, MeetJoinWrapper } from '@/components/Meet/MeetJoinWrapper'
import { Notice } from '@/components/Notice'
import { useSharedPage } from '@/hooks/useSharedPage'
import type { MeetScreens, ScreenProps } from '@/routes/routes'
import { layoutOf } from './layouts'
import { useTheme } from './useTheme'

export const MeetDetail = ({ route }: ScreenProps<MeetScreens, 'MeetDetail'>) => (
  <MeetJoinWrapper
    id={route.params.id}
    hasOwnBar
    render={(meeting) => <MeetingInLayout {...meeting} />}
  />
)

function MeetingInLayout(meeting: MeetJoinState) {
  const { id, meetName, startDate, themeFormId, shareTitle, shareDescription } = meeting.meetInfo
  const { theme, isAwaited, loading } = useTheme(themeFormId)
  const { Page, Bar } = layoutOf(id, theme)

  useSharedPage({
    title: shareTitle || meetName,
    description: shareDescription || startDate,
    picture: meeting.swiperList[0],
  })
  if (isAwaited) {
    return (
      <>
        <Header title="会议详情" />
        <Notice {...loading} />
      </>
    )
  }
  return (
    <>
      <Page {...meeting} theme={theme} />
      {Bar && <Bar {...meeting} />}
    </>
  )
}
