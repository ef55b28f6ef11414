/*
 * Builds the red layout: a fixed gradient, the banner and the grid of columns. A press in the grid
 * goes to the handler from useThemeMenu, which is given two callbacks. One shows the expert
 * programme as a sheet on this page, the other navigates to a guide.
 */
import { LinearGradient } from 'expo-linear-gradient'
import { useState } from 'react'
import { StyleSheet } from 'react-native'
import { MeetBanner } from '@/components/Meet/MeetBanner'
import type { MeetJoinState } from '@/components/Meet/MeetJoinWrapper'
import { useNavigation } from '@/hooks/useNavigation'
import { MeetPage } from '../MeetPage'
import { useThemeMenu } from '../useThemeMenu'
import { ExpertProgrammeModal } from './ExpertProgrammeModal'
import { RedColumnGrid } from './RedColumnGrid'

/**
 * Must equal the columnName that RedColumnGrid assigns to meetPoster, or pressing that tile
 * wouldn't show the programme.
 */
const EXPERTS = '专家简介'

export function RedThemeMeetPage(meeting: MeetJoinState) {
  const { navigate } = useNavigation()
  const [isProgrammeShown, showProgramme] = useState(false)
  const openThemeMenu = useThemeMenu(meeting, {
    // Returns true exactly when it has shown the programme itself, and false for any other column.
    openFree({ columnName }) {
      if (columnName === EXPERTS) showProgramme(true)
      return columnName === EXPERTS
    },
    openGuide: ({ id, title }) =>
      navigate('Meet', { screen: 'HelperDetail', params: { id, title } }),
  })
  return (
    <MeetPage
      meeting={meeting.meetInfo}
      background={<LinearGradient colors={RED} style={StyleSheet.absoluteFill} />}
    >
      <MeetBanner list={meeting.swiperList} />
      <RedColumnGrid meeting={meeting} onMenuPress={openThemeMenu} />
      {isProgrammeShown && <ExpertProgrammeModal onClose={() => showProgramme(false)} />}
    </MeetPage>
  )
}

const RED = ['#EFB5BB', '#BE0B0C'] as const
