/*
 * Loads the working hours for a chosen range of days, gives the whole answer to `Top3` for the
 * first three places and lists the rest below. The rows aren't sorted here: the places follow the
 * order in which the server sends them. The export uses the same range as the list.
 */
import { FlatList, StyleSheet, Text, View } from 'react-native'
import { Notice } from '@/components/Notice'
import { Photo } from '@/components/Photo'
import { theme } from '@/components/theme'
import { useRecord } from '@/hooks/useRecord'
import { exportManHourList, getManHourList } from '@/services/schedule/statistics'
import { useDispatch } from '@/store'
import { DateRange } from '../components/DateRange'
import { useRange } from '../components/useRange'
import { ExportBar } from './ExportBar'
import { Top3 } from './Top3'

/** The nurses by their working hours, the highest first. */
export function ManHourStatistics() {
  const dispatch = useDispatch()
  const { range, setRange, name } = useRange()
  // `name` stands for the chosen range and is the key of the record, so another range asks for
  // other rows.
  const { record: rows, ...loading } = useRecord(
    name,
    () => dispatch(getManHourList(range)),
    '统计加载失败',
  )
  // The list starts at the fourth row, hence `index + 4`: the fifth nurse is `rows[4]`, gets index
  // 1 and shows place 5. With three rows or fewer the list is empty and only its header shows. The
  // range and the export bar stand outside the condition, so the user can pick another range even
  // when loading has failed.
  return (
    <>
      <DateRange range={range} setRange={setRange} />
      {rows ? (
        <FlatList
          data={rows.slice(3)}
          keyExtractor={(_, index) => `${index}`}
          ListHeaderComponent={<Top3 rows={rows} />}
          renderItem={({ item: { headimgurl, userName, manHour }, index }) => (
            <View style={styles.row}>
              <Text style={styles.place}>{index + 4}</Text>
              <Photo src={headimgurl} icon="user" style={styles.photo} />
              <Text numberOfLines={1} style={styles.name}>
                {userName}
              </Text>
              <Text style={styles.hours}>{manHour}h</Text>
            </View>
          )}
        />
      ) : (
        <Notice {...loading} />
      )}
      <ExportBar name="工时" send={(email) => dispatch(exportManHourList({ ...range, email }))} />
    </>
  )
}

const styles = StyleSheet.create({
  row: {
    height: 70,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 15,
    marginHorizontal: 10,
    paddingHorizontal: 16,
    backgroundColor: theme.white,
  },
  place: {
    ...theme.text.title,
    minWidth: 28,
    color: theme.slate,
    fontWeight: 'bold',
    fontStyle: 'italic',
  },
  photo: { width: 40, height: 40, borderRadius: 20 },
  name: { ...theme.text.normal, flex: 1, color: '#555D6C', fontWeight: 'bold' },
  hours: { ...theme.text.large, color: theme.black },
})
