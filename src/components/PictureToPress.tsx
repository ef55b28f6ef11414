/*
 * Opens a centered panel with a picture, a hint and a close button. The panel is kept outside the
 * caller's tree, so it is opened and closed by calls that share one key.
 */
import { StyleSheet, Text, useWindowDimensions, View } from 'react-native'
import { IconButton } from './IconButton'
import { closePanel, showPanel } from './Modal/panels'
import { theme } from './theme'

/**
 * Opening and closing must use the same key, or the panel would stay open.
 */
const KEY = 'picture'
const close = () => closePanel(KEY)

/** Shows a picture for the user to save: with a long press, the browser offers that. */
export function showPictureToPress(picture: string) {
  const content = <PictureToPress picture={picture} />
  showPanel({ key: KEY, place: 'center', label: '保存图片', content, onBack: close })
}

function PictureToPress({ picture }: { picture: string }) {
  // Follows the window when it is resized or turned. In one of 390 by 844, the picture gets at
  // most 326 by 664, which leaves room for the text and the button.
  const { width, height } = useWindowDimensions()
  return (
    <View style={styles.page}>
      <img
        alt="要保存的图片"
        src={picture}
        style={{ maxWidth: width - 64, maxHeight: height - 180, borderRadius: 12 }}
      />
      <Text style={styles.text}>长按图片，保存到手机</Text>
      <IconButton icon="close" label="关闭" size={20} color={theme.slate} onPress={close} />
    </View>
  )
}

const styles = StyleSheet.create({
  page: {
    alignItems: 'center',
    gap: 12,
    padding: 12,
    borderRadius: 16,
    backgroundColor: theme.white,
  },
  text: { ...theme.text.large, color: theme.black },
})
