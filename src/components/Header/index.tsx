import { type ReactNode, useEffect, useState } from 'react'
import { StyleSheet, Text, View, type ViewProps } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { useNavigation } from '@/hooks/useNavigation'
import { TextButton } from '../TextButton'
import { theme } from '../theme'
import { BackIcon } from './BackIcon'

type HeaderProps = ViewProps & {
  title?: string
  /** "transparent" lets a picture below show, under a white back icon. */
  bgColor?: string
  /** The colour behind the status bar. */
  statusBarColor?: string
  /** Goes back, if nothing else is said. */
  onLeftClick?: () => void
  rightRender?: () => ReactNode
  rightText?: string
  onRightClick?: () => void
  /** How far the bar lies below the top of the screen; below the status bar, if nothing is said. */
  marginTop?: number
}

/**
 * The header of a page whose navigator shows none. Its bar lies over the page, which keeps 44 points
 * free for it.
 */
export function Header({
  title,
  bgColor = theme.white,
  statusBarColor = theme.white,
  onLeftClick,
  rightRender,
  rightText,
  onRightClick,
  marginTop,
  style,
  ...props
}: HeaderProps) {
  const { goBack, canGoBack } = useNavigation()
  const { top } = useSafeAreaInsets()
  const [isAlone, setAlone] = useState(false)
  // While a page is rendered for the first time, `canGoBack` still speaks of the page below.
  useEffect(() => setAlone(!canGoBack()))

  return (
    <>
      <View style={{ height: top, backgroundColor: statusBarColor }} />
      <View
        {...props}
        style={[styles.bar, { top: marginTop ?? top, backgroundColor: bgColor }, style]}
      >
        <View style={styles.left}>
          <BackIcon
            isAlone={isAlone}
            color={bgColor === 'transparent' ? theme.white : theme.black}
            onPress={onLeftClick ?? goBack}
          />
        </View>
        <Text role={title ? 'heading' : undefined} numberOfLines={1} style={styles.title}>
          {title}
        </Text>
        <View style={styles.right}>
          {rightRender?.() ||
            (rightText && <TextButton type="primary" text={rightText} onPress={onRightClick} />)}
        </View>
      </View>
    </>
  )
}

const styles = StyleSheet.create({
  bar: {
    position: 'absolute',
    left: 0,
    right: 0,
    zIndex: 1,
    minHeight: 44,
    flexDirection: 'row',
    alignItems: 'center',
  },
  // Both ends are as wide, so that the title stands in the middle, unless large letters need more.
  left: { width: 90, alignItems: 'flex-start', paddingLeft: 24 },
  right: { minWidth: 90, alignItems: 'flex-end', paddingRight: 20 },
  title: {
    ...theme.text.title,
    flex: 1,
    color: theme.black,
    fontWeight: 'bold',
    textAlign: 'center',
  },
})
