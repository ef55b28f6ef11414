/*
 * Shows the promoter's QR code with a button to save it, or, while there is no link, a notice
 * about the loading. The button and the code depend on the same `link`, so saving is offered only
 * when there is a code to save.
 */
import { StyleSheet, View } from 'react-native'
import { Card } from '@/components/Card'
import { HomeSectionTitle } from '@/components/HomeSectionTitle'
import { Notice, type NoticeProps } from '@/components/Notice'
import { QrCode } from '@/components/QrCode'
import { TextButton } from '@/components/TextButton'
import { theme } from '@/components/theme'
import { usePicture } from '@/hooks/usePicture'

/**
 * Kept outside the component, so the hook gets the same object on each render.
 */
const TEXTS = { saved: '二维码已保存到相册', failed: '保存失败，请重试' }

export function QrCard({ link, loading }: { link?: string; loading: NoticeProps }) {
  const { area, save, isBusy, notice } = usePicture('推广二维码', TEXTS)
  return (
    <Card style={styles.card}>
      <View style={styles.head}>
        <HomeSectionTitle label="我的二维码" />
        {!!link && (
          <TextButton
            type="primary"
            text={isBusy ? '保存中...' : '保存二维码'}
            disabled={isBusy}
            onPress={save}
          />
        )}
      </View>
      {link ? (
        <View {...area} style={styles.code}>
          <QrCode text={link} size={140} />
        </View>
      ) : (
        <Notice isSmall {...loading} gone="您还没有推广链接" />
      )}
      {notice}
    </Card>
  )
}

/**
 * The white padding belongs to the view that takes `area`, so the code keeps a light margin, which
 * scanners need.
 */
const styles = StyleSheet.create({
  card: { gap: 12 },
  head: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  code: { alignSelf: 'center', padding: 10, backgroundColor: theme.white },
})
