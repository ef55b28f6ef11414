/*
 * Builds the blue layout from a still background, the banner, an animated status sign and a grid
 * of picture links. The page itself only arranges these parts; ThemeMenuGrid loads the columns and
 * handles presses. The loading state therefore affects the grid alone, while the banner and sign
 * are already visible.
 */
import { LinearGradient } from 'expo-linear-gradient'
import { StyleSheet, Text, View } from 'react-native'
import { Empty } from '@/components/Empty'
import { Image } from '@/components/Image'
import { MeetBanner } from '@/components/Meet/MeetBanner'
import type { MeetJoinState } from '@/components/Meet/MeetJoinWrapper'
import { meetStatusText } from '@/components/Meet/status'
import { Notice } from '@/components/Notice'
import { Touch } from '@/components/Touch'
import { theme } from '@/components/theme'
import { config } from '@/config'
import { useNavigation } from '@/hooks/useNavigation'
import { MeetPage } from '../MeetPage'
import { useColumns } from '../useResources'
import { useThemeMenu } from '../useThemeMenu'
import { BounceBars } from './BounceBars'

/** The blue layout, in which each entry of the menu is a large picture. */
export function ThemeMeet(meeting: MeetJoinState) {
  // Without a status the whole sign is left out, including the bars, so meetStatusText is never
  // indexed with undefined.
  const { meetStatus } = meeting.meetInfo
  return (
    <MeetPage
      meeting={meeting.meetInfo}
      background={
        <>
          <LinearGradient colors={SKY} style={StyleSheet.absoluteFill} />
          <Image source={`${config.meetThemeUrl}/themed/bottom.png`} style={styles.ground} />
        </>
      }
    >
      <MeetBanner list={meeting.swiperList} />
      {meetStatus && (
        <View style={styles.sign}>
          <BounceBars />
          <Text style={styles.phase}>{meetStatusText[meetStatus]}</Text>
        </View>
      )}
      <ThemeMenuGrid {...meeting} />
    </MeetPage>
  )
}

/**
 * Fetches the columns by meeting id and passes a pressed column unchanged to openThemeMenu.
 */
function ThemeMenuGrid(meeting: MeetJoinState) {
  const { columns, ...loading } = useColumns(meeting.meetInfo.id)
  const { navigate } = useNavigation()
  // All hooks must run before the early returns below. Otherwise their number would change once
  // the columns arrive, which React doesn't allow.
  const openThemeMenu = useThemeMenu(meeting, {
    // Only the id is handed on, so the guide screen receives no title from this layout.
    openGuide: ({ id }) => navigate('Meet', { screen: 'HelperDetail', params: { id } }),
  })

  // Undefined columns mean there is nothing to show yet, and the other fields of the hook explain
  // why. An empty array is a finished result and gets the placeholder instead.
  if (!columns) return <Notice {...loading} isSmall />
  if (!columns.length) return <Empty />
  // Each cell takes a third of the row. The title is cut to one line, so a long name can't make
  // its cell taller than its neighbours.
  return (
    <View style={styles.grid}>
      {columns.map((column) => (
        <Touch
          key={column.id}
          role="link"
          style={styles.cell}
          onPress={() => openThemeMenu(column)}
        >
          <Image source={column.iconUrl} style={styles.picture} />
          <Text numberOfLines={1} style={styles.title}>
            {column.title || column.columnName}
          </Text>
        </Touch>
      ))}
    </View>
  )
}

/**
 * The last two hex digits are the opacity: 80 is 128 of 255, about half, so the lower end of the
 * gradient is translucent.
 */
const SKY = [theme.white, '#89beea80'] as const

const styles = StyleSheet.create({
  ground: { position: 'absolute', left: 0, right: 0, bottom: 0, height: 320 },
  sign: { alignItems: 'center', gap: 6, marginTop: 30 },
  phase: { ...theme.text.small, color: '#10127b' },
  grid: { flexDirection: 'row', flexWrap: 'wrap', paddingVertical: 23, paddingHorizontal: 20 },
  cell: { width: `${100 / 3}%`, alignItems: 'center', gap: 5, paddingVertical: 8 },
  picture: { width: '90%', maxWidth: 95, aspectRatio: 1, borderRadius: 8 },
  title: { ...theme.text.tiny, color: '#000692' },
})
