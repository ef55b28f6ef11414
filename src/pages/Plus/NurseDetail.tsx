/*
 * Shows three cards of pictures and remarks for one order, and below them, if the route allows it,
 * a button that leads to the nursing record. The order is loaded by its id and split into stages
 * by readCareOrder; RecordCard then draws each stage in the same way.
 */
import { ScrollView, StyleSheet, View } from 'react-native'
import { Card } from '@/components/Card'
import { HomeSectionTitle } from '@/components/HomeSectionTitle'
import { InfoRow } from '@/components/InfoRow'
import { Notice } from '@/components/Notice'
import { SubmitBar } from '@/components/SubmitBar'
import { useRecord } from '@/hooks/useRecord'
import type { PlusScreens, ScreenProps } from '@/routes/routes'
import { getOrderDetail, readCareOrder } from '@/services/plus/orders'
import type { StageRecord } from '@/services/plus/types'
import { useDispatch } from '@/store'
import { PhotoGrid } from './PhotoGrid'

/** The pictures of a visit: before, during and after the care. */
export function NurseDetail({ route, navigation }: ScreenProps<PlusScreens, 'NurseDetail'>) {
  const { id, isCanRecord } = route.params
  const dispatch = useDispatch()
  const { record: order, ...loading } = useRecord(
    id,
    () => dispatch(getOrderDetail(id)),
    '获取失败',
  )
  // While there is no order, the Notice gets the remaining fields of useRecord. The hooks stand
  // above this return, because React needs them to run in the same order on each render.
  if (!order) return <Notice {...loading} />

  const { beforeNurseRecord, inNurseRecord, afterNurseRecord } = readCareOrder(order)
  // The next page gets an empty string if the order names no form.
  const formId = order.nursingRecordFromId ?? ''
  return (
    <>
      <ScrollView contentContainerStyle={styles.content}>
        <RecordCard title="护理前" record={beforeNurseRecord} />
        <RecordCard title="护理中" record={inNurseRecord} />
        <RecordCard title="护理后" record={afterNurseRecord} />
      </ScrollView>
      {isCanRecord === 'Y' && (
        <SubmitBar
          label="填写护理记录"
          submit={() => navigation.navigate('NurseRecord', { id, formId })}
        />
      )}
    </>
  )
}

/**
 * A stage may have no pictures yet: the default of [] keeps the count and the grid working, and
 * the row then reads 暂无照片. With two pictures it reads 2张. The time row is left out entirely if
 * there is no time.
 */
const RecordCard = ({ title, record }: { title: string; record: StageRecord }) => {
  const { imageUrl = [], remark, datetime } = record
  return (
    <View style={styles.stage}>
      <HomeSectionTitle label={title} />
      <Card style={styles.card}>
        <InfoRow label="结果照片" value={imageUrl.length ? `${imageUrl.length}张` : '暂无照片'} />
        <PhotoGrid photos={imageUrl} />
        <InfoRow label="情况说明" value={remark} />
        {datetime && <InfoRow label="记录时间" value={datetime} />}
      </Card>
    </View>
  )
}

const styles = StyleSheet.create({
  content: { gap: 20, padding: 20 },
  stage: { gap: 10 },
  card: { gap: 8 },
})
