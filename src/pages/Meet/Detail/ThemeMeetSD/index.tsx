import { StyleSheet, View } from 'react-native'
import { Image } from '@/components/Image'
import { MeetBanner } from '@/components/Meet/MeetBanner'
import type { MeetJoinState } from '@/components/Meet/MeetJoinWrapper'
import { Notice } from '@/components/Notice'
import { config } from '@/config'
import { useNavigation } from '@/hooks/useNavigation'
import { MeetPage } from '../MeetPage'
import { useColumns } from '../useResources'
import { useThemeMenu } from '../useThemeMenu'
import { Footer } from './Footer'
import { TemplateCountDown } from './TemplateCountDown'
import { TemplateTileGrid } from './TemplateTileGrid'
import { ThemeTipInfo } from './ThemeTipInfo'

/** A layout with eight fixed pictures. The organiser decides what each of them opens. */
export function ThemeMeetSD(meeting: MeetJoinState) {
  const { id: meetId, content = '' } = meeting.meetInfo
  const { columns, ...loading } = useColumns(meetId)
  const { navigate } = useNavigation()
  const openThemeMenu = useThemeMenu(meeting, {
    openGuide: ({ id, title }) =>
      navigate('Meet', { screen: 'HelperDetail', params: { id, title } }),
  })
  return (
    <MeetPage
      meeting={meeting.meetInfo}
      background={
        <Image source={`${config.meetThemeUrl}/template/bottom.png`} style={styles.ground} />
      }
      style={styles.page}
    >
      <MeetBanner list={meeting.swiperList} />
      {content.trim() !== '' && <ThemeTipInfo msg={content.trim()} />}
      <TemplateTileGrid columns={columns} onPress={openThemeMenu} />
      {!columns && <Notice {...loading} isSmall />}
      <TemplateCountDown meeting={meeting.meetInfo} reload={meeting.initData} />
      <View style={styles.footer}>
        <Footer {...meeting} />
      </View>
    </MeetPage>
  )
}

const styles = StyleSheet.create({
  page: { backgroundColor: '#E5F7FF' },
  ground: { position: 'absolute', left: 0, right: 0, bottom: 0, height: 320 },
  footer: { flexDirection: 'row', gap: 12, paddingVertical: 24, paddingHorizontal: 30 },
})
