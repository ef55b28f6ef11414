/*
 * Shows where a meeting takes place, with a button that starts directions to it. The detail item
 * is loaded by the id in the route and reduced to a place, and the page then draws from that place
 * alone. A missing item ends in a notice, whereas an item without a map position still gives a
 * page, with the button disabled.
 */
import { StyleSheet, Text, View } from 'react-native'
import { Picture } from '@/components/Icon/Picture'
import { Notice } from '@/components/Notice'
import { openDirections } from '@/components/openDirections'
import { SubmitBar } from '@/components/SubmitBar'
import { theme } from '@/components/theme'
import { useRecord } from '@/hooks/useRecord'
import type { MeetScreens, ScreenProps } from '@/routes/routes'
import { getMeetDetailItem } from '@/services/meet/meeting'
import { venuePlace } from '@/services/meet/types'
import { useDispatch } from '@/store'

export function MapDetail({ route }: ScreenProps<MeetScreens, 'MapDetail'>) {
  const { id } = route.params
  const dispatch = useDispatch()

  async function load() {
    const resource = await dispatch(getMeetDetailItem(id))
    // An item of another type gives an empty object, which is truthy, so the page opens with an
    // empty address. Only a falsy item leaves `place` unset and brings up the notice.
    return resource && (resource.resourceType === 'mapSelect' ? venuePlace(resource) : {})
  }
  const { record: place, ...loading } = useRecord(id, load, '会议地点加载失败')
  if (!place) return <Notice {...loading} gone="会议地点尚未公布" />

  const { address = '', lng: longitude, lat: latitude } = place
  return (
    <>
      <View style={styles.page}>
        <Text role="heading" style={styles.heading}>
          地址
        </Text>
        <Text style={styles.address}>{address}</Text>
        <Picture name="empty" />
        <Text style={styles.note}>地图功能暂未开放</Text>
      </View>
      <SubmitBar
        label="打开导航"
        submit={() => longitude && latitude && openDirections({ address, longitude, latitude })}
        isDisabled={!longitude || !latitude}
      />
    </>
  )
}

const styles = StyleSheet.create({
  page: { flex: 1, alignItems: 'center', gap: 16, padding: 30, backgroundColor: theme.white },
  heading: { ...theme.text.title, color: theme.black, fontWeight: 'bold' },
  address: { ...theme.text.large, color: theme.black, fontWeight: 'bold', textAlign: 'center' },
  note: { ...theme.text.normal, color: theme.slate },
})
