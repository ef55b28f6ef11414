import { type ReactNode, useLayoutEffect, useState } from 'react'
import { StyleSheet, Text, View, type ViewProps } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { useNavigation } from '@/hooks/useNavigation'
import { TextButton } from '../TextButton'
import { theme } from '../theme'
import { BackIcon } from './BackIcon'

type HeaderProps = ViewProps & {
  title?: string
  /** "transparent" leaves the picture behind the header visible, and makes the back icon white. */
  bgColor?: string
  statusBarColor?: string
  /** Goes back by default. */
  onLeftClick?: () => void
  rightRender?: () => ReactNode
  rightText?: string
  onRightClick?: () => void
  /** The distance from the top of the screen. By default, the bar is below the status bar. */
  marginTop?: number
}

/** The header of a page whose navigator shows none. It covers the top 44 points of the page. */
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
  const [isOnlyPage, setOnlyPage] = useState(false)
  // Called after rendering: during the first render, `canGoBack` still returns the value of the page below.
  useLayoutEffect(() => setOnlyPage(!canGoBack()))

  return (
    <>
      <View style={{ height: top, backgroundColor: statusBarColor }} />
      <View
        {...props}
        style={[styles.bar, { top: marginTop ?? top, backgroundColor: bgColor }, style]}
      >
        <View style={styles.left}>
          <BackIcon
            isOnlyPage={isOnlyPage}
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
  // Both ends have the same width, so that the title is centred. A large font may need more.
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
