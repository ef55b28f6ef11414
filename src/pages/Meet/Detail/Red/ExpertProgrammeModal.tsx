/*
 * Loads a list from a dictionary entry and shows it in a sheet, either as rows or as one chosen
 * item with its picture. The `chosen` state alone decides between the two views, so switching
 * between them doesn't load anything again. Closing is left to the parent through onClose.
 */
import { useState } from 'react'
import { ScrollView, StyleSheet, Text, useWindowDimensions, View } from 'react-native'
import { Empty } from '@/components/Empty'
import { Sheet, SheetBar } from '@/components/Modal/Sheet'
import { Notice } from '@/components/Notice'
import { Touch } from '@/components/Touch'
import { theme } from '@/components/theme'
import { WholePicture } from '@/components/WholePicture'
import { useRecord } from '@/hooks/useRecord'
import { queryListByModel } from '@/services/common'
import { useDispatch } from '@/store'
import { parseJson } from '@/utils/json'

/**
 * The shape expected of each element in the JSON that load reads.
 */
type ExpertProgrammeItem = {
  date: string
  time: string
  /** For example the title of a talk and its speaker. */
  content: string
  /** The address of a picture with the details. */
  detail: string
}

/** Lists the talks of a meeting. From an open talk, the back button returns to the list. */
export function ExpertProgrammeModal({ onClose }: { onClose: () => void }) {
  const dispatch = useDispatch()
  const { height } = useWindowDimensions()
  const [chosen, choose] = useState<ExpertProgrammeItem>()
  // Used for both the sheet and its bar. With an item open it only clears the choice; the next
  // call, from the list, closes the sheet.
  const back = () => (chosen ? choose(undefined) : onClose())

  // Only the first entry of the reply is used. Its dicValue holds the whole list as JSON text, and
  // parseJson is given an empty list as its fallback.
  async function load() {
    const [entry] = await dispatch(queryListByModel({ dicType: 'HN_EXPERT_CONFIG' }))
    return parseJson<ExpertProgrammeItem[]>(entry?.dicValue, [])
  }
  const { record: items, ...loading } = useRecord('programme', load, '专家简介加载失败')

  // Undefined items mean the list hasn't arrived, so the Notice reports on loading; an empty array
  // means it arrived with nothing in it. Rows are keyed by date, time and content together, so two
  // items must differ in at least one of these.
  return (
    <Sheet label="专家简介" onClose={back}>
      <SheetBar title={chosen?.content ?? '专家简介'} onClose={back} />
      <ScrollView style={{ height: height * 0.7 }} contentContainerStyle={styles.content}>
        {!items && <Notice {...loading} />}
        {items?.length === 0 && <Empty />}
        {chosen ? (
          <>
            <DateAndTime {...chosen} />
            <WholePicture url={chosen.detail} label={chosen.content} />
          </>
        ) : (
          items?.map((item) => (
            <Touch
              key={`${item.date}${item.time}${item.content}`}
              style={styles.row}
              onPress={() => choose(item)}
            >
              <DateAndTime {...item} />
              <Text style={styles.text}>{item.content}</Text>
            </Touch>
          ))
        )}
      </ScrollView>
    </Sheet>
  )
}

/**
 * Takes a whole item so that callers can spread it, but reads only the date and the time.
 */
const DateAndTime = ({ date, time }: ExpertProgrammeItem) => (
  <View style={styles.moment}>
    <Text style={[styles.white, styles.date]}>{date}</Text>
    <Text style={styles.white}>{time}</Text>
  </View>
)

const styles = StyleSheet.create({
  content: { gap: 10, paddingHorizontal: 20, paddingBottom: 20 },
  row: { flexDirection: 'row', borderRadius: 8, backgroundColor: theme.backgroundColor },
  moment: { width: 130, padding: 10, borderRadius: 8, backgroundColor: '#B2292D' },
  white: { ...theme.text.small, color: theme.white, textAlign: 'center' },
  date: { fontWeight: 'bold' },
  text: { ...theme.text.normal, flex: 1, padding: 10, color: theme.black, fontWeight: 'bold' },
})
