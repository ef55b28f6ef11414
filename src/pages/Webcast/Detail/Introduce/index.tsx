/*
 * Lists the facts of a webcast below its banners, as headings with lines of text under them. The
 * names come from `webcastCredits`, and `Fact` draws each block. If the webcast belongs to a
 * meeting, a link at the end opens that meeting's own page.
 */
import { ScrollView, StyleSheet, Text } from 'react-native'
import { TextButton } from '@/components/TextButton'
import { theme } from '@/components/theme'
import { useNavigation } from '@/hooks/useNavigation'
import { useLang } from '@/i18n'
import { type AdvertItem, type Webcast, webcastCredits } from '@/services/live/webcasts'
import { Banners } from './Banners'

type WebcastIntroduceProps = {
  webcast: Webcast
  /**
   * The caller passes `advert?.binnerList`, which may be undefined. The default turns that into an
   * empty list, for which `Banners` renders nothing.
   */
  banners?: AdvertItem[]
  onOpen: (item: AdvertItem) => void
}

export function WebcastIntroduce({ webcast, banners = [], onOpen }: WebcastIntroduceProps) {
  const { meetName, liveTime, meetId } = webcast
  const { navigate } = useNavigation()
  const lang = useLang()
  // A block for organisers, partners or lecturers is left out together with its heading if its
  // list is empty. The sponsors' heading and the time stay even without a value.
  const { sponsors, organisers, partners, lecturers } = webcastCredits(webcast)

  return (
    <ScrollView style={styles.page} contentContainerStyle={styles.content}>
      <Banners items={banners} onOpen={onOpen} />
      <Fact title="直播名称" lines={[meetName]} />
      <Fact title={lang('主办单位')} lines={sponsors} />
      {organisers[0] && <Fact title={lang('承办单位')} lines={organisers} />}
      {partners[0] && <Fact title={lang('协办单位')} lines={partners} />}
      {lecturers[0] && <Fact title={lang('讲师')} lines={lecturers} />}
      <Fact title={lang('时间')} lines={[liveTime ?? '']} />
      {meetId && (
        <>
          <Fact title={lang('相关会议')} lines={[]} />
          <TextButton
            role="link"
            type="primary"
            text="点击查看"
            style={theme.text.normal}
            onPress={() => navigate('Meet', { screen: 'MeetDetail', params: { id: meetId } })}
          />
        </>
      )}
    </ScrollView>
  )
}

/**
 * Returns a fragment, so the heading and its lines become direct children of the scroll content
 * and its `gap` of 4 separates them. With a `View` around them the gap would fall between whole
 * blocks only.
 */
const Fact = ({ title, lines }: { title: string; lines: string[] }) => (
  <>
    <Text role="heading" style={styles.title}>
      {title}
    </Text>
    {lines.map((line, i) => (
      // biome-ignore lint/suspicious/noArrayIndexKey: two lecturers may have the same name.
      <Text key={i} numberOfLines={3} style={styles.line}>
        {line}
      </Text>
    ))}
  </>
)

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: theme.white },
  content: { alignItems: 'flex-start', gap: 4, paddingHorizontal: 20, paddingBottom: 40 },
  title: { ...theme.text.normal, marginTop: 14, color: theme.black, fontWeight: 'bold' },
  line: { ...theme.text.normal, color: theme.slate },
})
