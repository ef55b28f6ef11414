/*
 * Supplies the content and the extra actions of a promoter's poster, while the shared `Poster`
 * component provides the frame around them. `Poster` hands `share` and `isBusy` to the `actions`
 * function, and the children form the poster itself. The link goes into the QR code and to the
 * copy action.
 */
import { Platform, StyleSheet, Text, View } from 'react-native'
import { copyText } from '@/components/copyText'
import { Photo } from '@/components/Photo'
import { Poster, PosterAction } from '@/components/Poster'
import { QrCode } from '@/components/QrCode'
import { theme } from '@/components/theme'
import { useSelector } from '@/store'

/**
 * On the web the copy action is the only one added here. It ignores `isBusy`, since it needs the
 * link and not the picture; the share actions wait until the picture is done.
 */
export const PromotionPoster = ({ link }: { link: string }) => (
  <Poster
    style={styles.poster}
    actions={({ share, isBusy }) => (
      <>
        {Platform.OS !== 'web' && (
          <>
            <PosterAction
              icon="chats"
              label="微信朋友"
              disabled={isBusy}
              onPress={() => share(0)}
            />
            <PosterAction
              icon="moments"
              label="朋友圈"
              disabled={isBusy}
              onPress={() => share(1)}
            />
          </>
        )}
        <PosterAction icon="copy" label="链接" onPress={() => copyText(link, '链接已复制')} />
      </>
    )}
  >
    <Text style={styles.title}>Pelura</Text>
    <Text style={styles.subtitle}>护理人的学习与成长平台</Text>
    <View style={styles.card}>
      <Promoter />
      <Text style={styles.text}>邀请你加入Pelura平台</Text>
      <View style={styles.code}>
        <QrCode text={link} size={150} />
      </View>
      <Text style={styles.text}>长按识别二维码</Text>
    </View>
  </Poster>
)

/**
 * Takes the user from the store, so callers of the poster have to pass only the link. It must
 * therefore be rendered beneath the store's provider.
 */
function Promoter() {
  // Nickname and user name may be empty: `||` moves on to the next one and ends with a general
  // word.
  const { headimgurl, nickname, userName } = useSelector(({ auth }) => auth.userInfo)
  return (
    <View style={styles.user}>
      <Photo src={headimgurl} icon="user" style={styles.picture} />
      <Text numberOfLines={1} style={styles.name}>
        {nickname || userName || '推广员'}
      </Text>
    </View>
  )
}

/**
 * The code of 150 is centred in a frame of 180, which leaves 14 on each side inside the border. A
 * bigger code has to fit both this frame and the 214 that the card's padding leaves.
 */
const styles = StyleSheet.create({
  poster: { width: 300, height: 500, alignItems: 'center', justifyContent: 'center' },
  title: { ...theme.text.huge, color: theme.white, fontWeight: 'bold' },
  subtitle: { ...theme.text.normal, marginBottom: 24, color: theme.white },
  card: {
    width: 250,
    alignItems: 'center',
    gap: 10,
    padding: 18,
    borderRadius: 12,
    backgroundColor: theme.white,
  },
  user: { maxWidth: '100%', flexDirection: 'row', alignItems: 'center', gap: 8 },
  picture: { width: 24, height: 24, borderRadius: 12 },
  name: { ...theme.text.normal, flexShrink: 1, color: theme.black, fontWeight: 'bold' },
  text: { ...theme.text.small, color: theme.slate },
  code: {
    width: 180,
    height: 180,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderStyle: 'dashed',
    borderColor: theme.primaryColor,
  },
})
