/*
 * Shows the meeting's columns as square tiles, three to a row, and reports a press to the parent.
 * Before rendering, known columns receive the layout's own names and icon. The parent gets this
 * changed copy, not the loaded column, so its handler sees the new names as well.
 */
import { StyleSheet, Text, View } from 'react-native'
import { Empty } from '@/components/Empty'
import { Image } from '@/components/Image'
import type { MeetJoinState } from '@/components/Meet/MeetJoinWrapper'
import { Notice } from '@/components/Notice'
import { Touch } from '@/components/Touch'
import { theme } from '@/components/theme'
import { config } from '@/config'
import type { MeetResource } from '@/services/meet/types'
import { useColumns } from '../useResources'

/** Names in Chinese and English, by `columnId`. They replace the organiser's `columnName`. */
const namesById: Record<string, [columnName: string, subColumnName: string] | undefined> = {
  meetDesc: ['欢迎词', 'Greeting'],
  meetNotice: ['会议通知', 'Meeting Notice'],
  meetSchedule: ['会议日程', 'Meeting Schedule'],
  zxjf: ['在线缴费', 'Online Payment'],
  reservation: ['住宿预订', 'Reservation'],
  meetTraffic: ['会议交通', 'Traffic Information'],
  meetLive: ['会议直播', 'Meeting Live'],
  photoLive: ['照片直播', 'Photo Live'],
  courseList: ['直播回放', 'Live Play'],
  zxkh: ['在线考核', 'Online Exam'],
  meetPoster: ['专家简介', 'Expert profile'],
}

/**
 * A column without an entry in namesById comes back unchanged, with its own name and icon. A known
 * one is copied, so the loaded data isn't altered.
 */
function withLayoutNames(column: MeetResource): MeetResource {
  const [columnName, subColumnName] = namesById[column.columnId ?? ''] ?? []
  if (!columnName) return column
  // The picture is found by columnId: meetLive leads to `/red/meetLive.png` below the theme
  // address. A new entry in namesById therefore needs a picture of the same name.
  const iconUrl = `${config.meetThemeUrl}/red/${column.columnId}.png`
  return { ...column, columnName, subColumnName, iconUrl }
}

type RedColumnGridProps = { meeting: MeetJoinState; onMenuPress: (column: MeetResource) => void }

/**
 * While columns is undefined the Notice reports on loading, and an empty list gets the Empty
 * placeholder.
 */
export function RedColumnGrid({ meeting, onMenuPress }: RedColumnGridProps) {
  const { columns, ...loading } = useColumns(meeting.meetInfo.id)
  if (!columns) return <Notice {...loading} isSmall />
  if (!columns.length) return <Empty />
  return (
    <View style={styles.grid}>
      {columns.map(withLayoutNames).map((column) => {
        // This only dims the tile. A press still reaches onMenuPress, so the handler has to deal
        // with an unpaid entry.
        const isLocked = column.needPayed === 'Y' && !meeting.isPaySuccess
        // A column's title takes precedence over columnName, so a replaced name is visible only if
        // the title is blank.
        return (
          <Touch
            key={column.id}
            role="link"
            style={styles.place}
            onPress={() => onMenuPress(column)}
          >
            <View style={[styles.tile, isLocked && styles.locked]}>
              <Image source={column.iconUrl} style={StyleSheet.absoluteFill} />
              <Text style={styles.title}>{column.title || column.columnName}</Text>
              <Text style={styles.title}>{column.subColumnName}</Text>
            </View>
          </Touch>
        )
      })}
    </View>
  )
}

const styles = StyleSheet.create({
  grid: { flexDirection: 'row', flexWrap: 'wrap', paddingVertical: 8, paddingHorizontal: 5 },
  place: { width: `${100 / 3}%`, padding: 5 },
  tile: { aspectRatio: 1, padding: 8, borderRadius: 8, backgroundColor: theme.white },
  locked: { opacity: 0.5 },
  title: { ...theme.text.tiny, color: '#b2292d' },
})
