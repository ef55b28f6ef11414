import { useEffect, useState } from 'react'
import {
  Animated,
  Easing,
  type StyleProp,
  StyleSheet,
  Text,
  View,
  type ViewStyle,
} from 'react-native'
import { Icon } from './Icon'
import { endless } from './nativeDriver'
import { TextButton } from './TextButton'
import { theme } from './theme'

type TipInfoProps = {
  msg?: string
  btnText?: string
  onPress?: () => void
  /** Red in place of orange. */
  danger?: boolean
  /** Good news: the primary colour, and another icon. */
  success?: boolean
  isShowIcon?: boolean
  style?: StyleProp<ViewStyle>
  blockStyle?: StyleProp<ViewStyle>
  /** The text runs across the bar, so that a long one can be read on one line. */
  enableScroll?: boolean
}

/** A notice on one line, with a button where there is something to do about it. */
export function TipInfo({
  msg,
  btnText,
  onPress,
  danger,
  success,
  isShowIcon,
  style,
  blockStyle,
  enableScroll = true,
}: TipInfoProps) {
  const color = danger ? theme.red : success ? theme.primaryColor : theme.warnColor
  return (
    <View style={[styles.box, style]}>
      <View style={[styles.bar, danger && styles.danger, success && styles.success, blockStyle]}>
        {isShowIcon && <Icon name={success ? 'check' : 'alert'} size={16} color={color} />}
        <View style={styles.window}>
          {enableScroll ? <Ticker text={msg} /> : <Tip text={msg} />}
        </View>
        {btnText && <TextButton text={btnText} style={{ color }} onPress={onPress} />}
      </View>
    </View>
  )
}

const Tip = ({ text }: { text?: string }) => (
  <Text numberOfLines={1} style={styles.text}>
    {text}
  </Text>
)

const ROUND = 10_000

/** Enters at the right edge, leaves past the left one, and comes again. */
function Ticker({ text }: { text?: string }) {
  const [progress] = useState(() => new Animated.Value(0))
  const [windowWidth, setWindowWidth] = useState(0)
  const [textWidth, setTextWidth] = useState(0)

  useEffect(() => {
    const run = Animated.loop(
      Animated.timing(progress, {
        toValue: 1,
        duration: ROUND,
        easing: Easing.linear,
        ...endless,
      }),
    )
    run.start()
    return () => run.stop()
  }, [progress])

  const translateX = progress.interpolate({
    inputRange: [0, 1],
    outputRange: [windowWidth, -textWidth],
  })
  return (
    <View onLayout={(event) => setWindowWidth(event.nativeEvent.layout.width)}>
      <Animated.View
        onLayout={(event) => setTextWidth(event.nativeEvent.layout.width)}
        style={[styles.ticker, { transform: [{ translateX }] }]}
      >
        <Tip text={text} />
      </Animated.View>
    </View>
  )
}

const styles = StyleSheet.create({
  box: { width: '96%', borderRadius: 8, backgroundColor: theme.white, overflow: 'hidden' },
  bar: {
    minHeight: 50,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    paddingHorizontal: 10,
    backgroundColor: 'rgba(255, 142, 79, 0.1)',
  },
  danger: { backgroundColor: 'rgba(255, 59, 29, 0.1)' },
  success: { backgroundColor: 'rgba(0, 203, 203, 0.1)' },
  window: { flex: 1, overflow: 'hidden' },
  // As wide as the text, however narrow the bar is.
  ticker: { alignSelf: 'flex-start', width: 'auto', minWidth: 'auto' },
  text: { ...theme.text.small, color: theme.slate },
})
