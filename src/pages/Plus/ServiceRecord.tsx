import { StyleSheet, Text, View } from 'react-native'
import { Button } from '@/components/Button'
import { InfoRow } from '@/components/InfoRow'
import { ListCard } from '@/components/ListCard'
import { PagedList } from '@/components/PagedList'
import { theme } from '@/components/theme'
import { usePagedList } from '@/hooks/usePagedList'
import type { PlusScreens, ScreenProps } from '@/routes/routes'
import { getPatientRecordList } from '@/services/plus/orders'
import { useDispatch } from '@/store'
import { formatServiceTime } from './careOrder'

/** The earlier visits to one address. */
export function ServiceRecord({ route, navigation }: ScreenProps<PlusScreens, 'ServiceRecord'>) {
  const { serverAddressId } = route.params
  const dispatch = useDispatch()
  const list = usePagedList({ serverAddressId }, (query) => dispatch(getPatientRecordList(query)), {
    pageSize: 15,
  })
  return (
    <PagedList
      list={list}
      renderRow={({ id, nursingRecordFromId: formId = '', ...visit }, index) => {
        const { attendHospitalName, serverNurseUserName } = visit
        return (
          <View style={styles.entry}>
            {index < list.rows.length - 1 && <View style={styles.line} />}
            <View style={styles.dot} />
            <Text style={styles.time}>
              服务时间: {formatServiceTime(visit.wishServiceTime, visit.wishServiceTimeEnd)}
            </Text>
            <ListCard
              title={visit.serviceTitle}
              style={styles.card}
              foot={
                <View style={styles.actions}>
                  <Button
                    size="mini"
                    label="病史资料"
                    onPress={() => navigation.navigate('MedicalCollection', { id })}
                  />
                  <Button
                    size="mini"
                    type="primary"
                    label="护理记录"
                    onPress={() => navigation.navigate('NurseRecord', { id, formId, type: 'View' })}
                  />
                </View>
              }
            >
              {attendHospitalName ? (
                <InfoRow isSmall label="陪诊医院" value={attendHospitalName} />
              ) : (
                <InfoRow isSmall label="上门护士" value={serverNurseUserName} />
              )}
              {visit.serviceType === 'B' && (
                <InfoRow isSmall label="陪诊护士" value={serverNurseUserName} />
              )}
            </ListCard>
          </View>
        )
      }}
    />
  )
}

const styles = StyleSheet.create({
  entry: { paddingLeft: 24 },
  // From the dot of an entry to the dot of the next one.
  line: {
    position: 'absolute',
    top: 25,
    bottom: -25,
    left: 24,
    width: 1,
    backgroundColor: theme.primaryColor,
    opacity: 0.3,
  },
  dot: {
    position: 'absolute',
    top: 20,
    left: 19,
    width: 11,
    height: 11,
    borderRadius: 6,
    backgroundColor: theme.primaryColor,
  },
  time: { ...theme.text.small, marginTop: 16, marginLeft: 20, color: theme.slate },
  card: { marginRight: 20 },
  actions: { flexDirection: 'row', justifyContent: 'flex-end', gap: 12 },
})
