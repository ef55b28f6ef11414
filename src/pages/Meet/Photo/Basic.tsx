/*
 * Draws the head of an album: its cover and a few facts. The layout is there from the start and is
 * filled in when the record arrives. Until then, or after a failure, a small notice takes the
 * place of the name.
 */
import { StyleSheet, Text, View } from 'react-native'
import { IconLine } from '@/components/IconLine'
import { Notice } from '@/components/Notice'
import { Photo } from '@/components/Photo'
import { theme } from '@/components/theme'
import { useRecord } from '@/hooks/useRecord'
import { getMeetPhotoInfo } from '@/services/meet/photos'
import { useDispatch } from '@/store'

export function Basic({ id }: { id: string }) {
  const dispatch = useDispatch()
  const { record: album, ...loading } = useRecord(
    id,
    () => dispatch(getMeetPhotoInfo(id)),
    '相册信息加载失败',
  )
  // The empty object lets the head be drawn before there is a record. Only `endDate` has a
  // default, because it is put into a text without a check of its own, where a missing value would
  // read "undefined".
  const { mainKv, liveName, sponsor, startDate, endDate = '' } = album ?? {}
  return (
    <View style={styles.head}>
      <Photo src={mainKv} style={styles.cover} />
      <View style={styles.facts}>
        {album ? (
          <Text role="heading" style={styles.name}>
            {liveName}
          </Text>
        ) : (
          <Notice isSmall {...loading} />
        )}
        <IconLine icon="user" text={sponsor && `主办方：${sponsor}`} />
        <IconLine icon="clock" text={startDate && `时间：${startDate} ~ ${endDate}`} />
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  head: { backgroundColor: theme.white },
  cover: { width: '100%', height: 234 },
  // The photos below stay in place when the facts arrive.
  facts: { minHeight: 96, gap: 6, paddingVertical: 12, paddingHorizontal: 20 },
  name: { ...theme.text.large, color: theme.black, fontWeight: 'bold' },
})
