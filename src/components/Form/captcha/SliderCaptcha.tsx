import { useRef, useState } from 'react'
import {
  ActivityIndicator,
  type GestureResponderEvent,
  Keyboard,
  StyleSheet,
  Text,
  View,
} from 'react-native'
import { Card } from '../../Card'
import { CloseButton } from '../../CloseButton'
import { Icon } from '../../Icon'
import { IconButton } from '../../IconButton'
import { Image } from '../../Image'
import { closePanel, showPanel } from '../../Modal/panels'
import { pageScroll } from '../../pageScroll'
import { theme } from '../../theme'
import { HEIGHT, usePuzzle, WIDTH } from './usePuzzle'

type Solve = (nonceStr: string, offset: number) => void

const KEY = 'captcha'
const close = () => closePanel(KEY)

/** Lets the user move the missing piece of a picture into its place, and passes on the solution. */
export function askCaptcha(onSolve: Solve) {
  const solve: Solve = (...solution) => {
    close()
    onSolve(...solution)
  }
  Keyboard.dismiss()
  const content = <SliderCaptcha onSolve={solve} />
  showPanel({ key: KEY, place: 'center', label: '安全验证', content, onBack: close })
}

function SliderCaptcha({ onSolve }: { onSolve: Solve }) {
  const { puzzle, hasFailed, load } = usePuzzle()
  const [distance, setDistance] = useState(0)
  const [hasMissed, setMissed] = useState(false)
  const start = useRef(0)
  const place = Math.min(Math.max(distance, 0), MAX_DISTANCE)

  const distanceOf = ({ nativeEvent }: GestureResponderEvent) => nativeEvent.pageX - start.current

  function reload() {
    setDistance(0)
    load()
  }
  function drop(event: GestureResponderEvent) {
    if (!puzzle) return
    const offset = distanceOf(event)
    const isSolved = Math.abs(offset - puzzle.blockTargetX) < TOLERANCE
    setMissed(!isSolved)
    if (isSolved) onSolve(puzzle.nonceStr, Math.round(offset))
    else reload()
  }

  return (
    <Card style={styles.card}>
      <View style={styles.head}>
        <Text style={styles.title}>请完成下列验证后继续</Text>
        <IconButton icon="refresh" label="换一张" size={20} color={theme.grey} onPress={reload} />
        <CloseButton onPress={close} />
      </View>
      <View style={styles.picture}>
        {puzzle ? (
          <>
            <Image source={puzzle.canvasSrc} style={StyleSheet.absoluteFill} />
            <Image
              source={puzzle.blockSrc}
              style={{
                position: 'absolute',
                left: place,
                top: puzzle.blockY,
                width: puzzle.blockWidth,
                height: puzzle.blockHeight,
              }}
            />
          </>
        ) : hasFailed ? (
          <Text style={styles.note} onPress={reload}>
            图片加载失败，点击重试
          </Text>
        ) : (
          <ActivityIndicator color={theme.white} accessibilityLabel="加载中" />
        )}
      </View>
      <View
        accessibilityLabel="滑块"
        style={styles.track}
        onStartShouldSetResponder={() => !!puzzle}
        onResponderTerminationRequest={() => false}
        onResponderGrant={({ nativeEvent }) => {
          start.current = nativeEvent.pageX
        }}
        onResponderMove={(event) => setDistance(distanceOf(event))}
        onResponderRelease={drop}
        onResponderTerminate={() => setDistance(0)}
      >
        <Text style={styles.hint}>
          {hasMissed ? '没有对准，请再试一次' : '按住左边按钮移动完成上方拼图'}
        </Text>
        <View style={[styles.band, { width: place }]} />
        <View style={[styles.knob, { left: place }]}>
          <Icon name="forward" size={20} color={theme.white} />
        </View>
      </View>
    </Card>
  )
}

const KNOB = 40
const MAX_DISTANCE = 235
/** How far the piece may be from its place, because fingers aren't exact. */
const TOLERANCE = 6

const styles = StyleSheet.create({
  card: { padding: 20, gap: 20 },
  head: { width: WIDTH, flexDirection: 'row', alignItems: 'center', gap: 20 },
  title: { ...theme.text.large, flex: 1, color: theme.black, fontWeight: 'bold' },
  picture: {
    width: WIDTH,
    height: HEIGHT,
    justifyContent: 'center',
    backgroundColor: 'rgba(0, 0, 0, 0.5)',
  },
  note: { ...theme.text.normal, padding: 20, color: theme.white, textAlign: 'center' },
  track: { width: WIDTH, height: KNOB, backgroundColor: '#999', ...pageScroll('none') },
  hint: {
    ...theme.text.small,
    paddingLeft: KNOB,
    color: theme.white,
    lineHeight: KNOB,
    textAlign: 'center',
    pointerEvents: 'none',
    userSelect: 'none',
  },
  band: {
    position: 'absolute',
    left: 0,
    height: KNOB,
    backgroundColor: '#99f9f9',
    pointerEvents: 'none',
  },
  knob: {
    position: 'absolute',
    width: KNOB,
    height: KNOB,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: theme.primaryColor,
    pointerEvents: 'none',
  },
})
