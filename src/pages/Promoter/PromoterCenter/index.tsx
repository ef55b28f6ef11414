/*
 * Loads the promoter's figures and her link as two separate records, so either part can appear
 * before the other. The figures feed the name, the batch number and the counters. The link feeds
 * the QR card and both buttons at the bottom, which stay disabled until it is there. The poster
 * opens in a panel and receives the link alone.
 */
import { LinearGradient } from 'expo-linear-gradient'
import { ScrollView, StyleSheet, Text, View } from 'react-native'
import { Button } from '@/components/Button'
import { copyText } from '@/components/copyText'
import { Header } from '@/components/Header'
import { Photo } from '@/components/Photo'
import { showPoster } from '@/components/Poster'
import { SubmitBar } from '@/components/SubmitBar'
import { theme } from '@/components/theme'
import { useRecord } from '@/hooks/useRecord'
import { getPromoterQrcode, getPromotionInfo } from '@/services/user'
import { useDispatch, useSelector } from '@/store'
import { Counters } from './Counters'
import { PromotionPoster } from './PromotionPoster'
import { QrCard } from './QrCard'

/** How many people have used the link of a promoter, and buttons to share it. */
export function PromoterCenter() {
  const dispatch = useDispatch()
  // The profile is in the store already, so a nickname can stand in before `info` arrives. If
  // neither gives a name, "--" is shown while `info` is missing and a general title once it has
  // loaded.
  const user = useSelector(({ auth }) => auth.userInfo)
  // Only the record is used: without it the counters show "--", and the rest of the page works as
  // usual.
  const { record: info } = useRecord('info', () => dispatch(getPromotionInfo()))
  // The rest of the result goes to `QrCard`, which shows it as a notice in the place of the code.
  const { record: link, ...loading } = useRecord(
    'link',
    () => dispatch(getPromoterQrcode()),
    '获取二维码失败，请稍后重试',
  )

  // The empty string only satisfies the type, since the button is disabled without a link.
  const copyLink = () => copyText(link ?? '', '链接已复制')

  return (
    <LinearGradient colors={['#BDF0EF', theme.backgroundColor]} style={styles.page}>
      <Header
        title="推广员中心"
        bgColor="rgba(255, 255, 255, 0)"
        statusBarColor="rgba(255, 255, 255, 0)"
      />
      <ScrollView contentContainerStyle={styles.content} showsVerticalScrollIndicator={false}>
        <View style={styles.user}>
          <Photo src={user.headimgurl} icon="user" style={styles.picture} />
          <View style={styles.texts}>
            <Text numberOfLines={1} style={styles.name}>
              {info?.userName || user.nickname || (info ? 'Pelura推广员' : '--')}
            </Text>
            <Text style={styles.text}>推广员ID: {user.id || '--'}</Text>
            {!!info?.batchNo && <Text style={styles.text}>扫码批号：{info.batchNo}</Text>}
          </View>
        </View>
        <Counters info={info} />
        <QrCard link={link} loading={loading} />
      </ScrollView>
      <SubmitBar label="复制链接" submit={copyLink} isDisabled={!link}>
        <Button
          label="分享二维码"
          disabled={!link}
          style={styles.button}
          onPress={() => link && showPoster(<PromotionPoster link={link} />)}
        />
      </SubmitBar>
    </LinearGradient>
  )
}

/**
 * A radius of half the width makes the photo round. `minWidth: 0` lets the texts shrink beside it,
 * so a long name is cut to one line instead of widening the row.
 */
const styles = StyleSheet.create({
  page: { flex: 1 },
  content: { gap: 14, paddingTop: 60, paddingBottom: 20, paddingHorizontal: 20 },
  user: { flexDirection: 'row', alignItems: 'center', gap: 14 },
  picture: { width: 60, height: 60, borderRadius: 30 },
  texts: { flex: 1, minWidth: 0 },
  name: { ...theme.text.title, color: theme.black, fontWeight: 'bold' },
  text: { ...theme.text.small, color: theme.slate },
  button: { flex: 1 },
})
