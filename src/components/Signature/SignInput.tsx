/*
 * A form field that shows the signature, or a hint to sign, and opens `SignModal` when pressed.
 * While `isSigning` is true, the modal is visible and `useWideScreen` keeps the screen in
 * landscape. Saving and cancelling both reset that state, which also turns the screen back, but
 * only saving passes a new value to the form.
 */
import { useEffect, useState } from 'react'
import { StatusBar, StyleSheet, Text } from 'react-native'
import { setNavigationBarHidden } from '@/platform/navigationBar'
import { lockLandscape, lockPortrait } from '@/platform/orientation'
import { FieldBlock } from '../Form/FieldBlock'
import type { FormFieldProps } from '../Form/field'
import { useDarkStatusBar } from '../Header/statusBar'
import { Icon } from '../Icon'
import { Image } from '../Image'
import { Touch } from '../Touch'
import { theme } from '../theme'
import { SignModal } from './SignModal'

/** The value is the address of a picture. After signing, it is a data URL. */
export function SignInput({ input, ...props }: FormFieldProps<string>) {
  const [isSigning, setSigning] = useState(false)
  useDarkStatusBar()
  useWideScreen(isSigning)

  // A new signature replaces the old one; until then, the old value stays, even while the user is
  // signing again.
  function save(image: string) {
    setSigning(false)
    input.onChange(image)
  }
  return (
    <FieldBlock {...props}>
      <Touch
        aria-label={`${props.label ?? ''}，${input.value ? '重新签名' : '点击签名'}`}
        style={[styles.frame, !!input.value && styles.signed]}
        onPress={() => setSigning(true)}
      >
        {input.value ? (
          <Image source={input.value} contentFit="contain" style={styles.picture} />
        ) : (
          <>
            <Icon name="edit" color={theme.grey} />
            <Text style={styles.hint}>点击签名</Text>
          </>
        )}
      </Touch>
      <SignModal visible={isSigning} onOK={save} onCancel={() => setSigning(false)} />
    </FieldBlock>
  )
}

/** Rotates the screen to landscape, and hides the bars of the system. */
function useWideScreen(isWide: boolean) {
  useEffect(() => {
    // Without this, a form that merely shows the field would rotate the screen. Returning no
    // cleanup also means that nothing is restored that wasn't changed.
    if (!isWide) return
    StatusBar.setHidden(true)
    setNavigationBarHidden(true)
    lockLandscape()
    // Runs when signing ends, and also when the field is unmounted during it, so the rest of the
    // app isn't left in landscape without its system bars.
    return () => {
      lockPortrait()
      StatusBar.setHidden(false)
      setNavigationBarHidden(false)
    }
  }, [isWide])
}

const styles = StyleSheet.create({
  frame: {
    height: 100,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 6,
    borderWidth: 1,
    borderStyle: 'dashed',
    borderColor: theme.outline,
    borderRadius: 8,
    backgroundColor: theme.white,
  },
  signed: { backgroundColor: theme.backgroundColor },
  picture: { width: '100%', height: '100%' },
  hint: { ...theme.text.normal, color: theme.slate },
})
