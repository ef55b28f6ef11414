/*
 * Shows pictures on the whole screen, side by side in a list that moves by pages, inside a panel
 * that `showImagePreview` opens. Each picture gets its own gestures from `createZoom`, which
 * reports through `onZoom` whether it is enlarged, and calls `close` after a tap or a pull
 * downwards.
 */
import { useLayoutEffect, useRef, useState } from 'react'
import {
  ActivityIndicator,
  Animated,
  ScrollView,
  StyleSheet,
  Text,
  useWindowDimensions,
  View,
} from 'react-native'
import { usePageWidth } from '@/hooks/usePageWidth'
import { Image } from '../Image'
import { closePanel, showPanel } from '../Modal/panels'
import { pageScroll } from '../pageScroll'
import { theme } from '../theme'
import { createZoom } from './zoom'

type ImagePreviewProps = {
  imageUrls: { url: string }[]
  /** The picture that is shown first. */
  index?: number
}

const KEY = 'image-preview'
const close = () => closePanel(KEY)

function ImagePreview({ imageUrls, index = 0 }: ImagePreviewProps) {
  const width = usePageWidth()
  const { height } = useWindowDimensions()
  // One flag for the whole list: while a picture is zoomed in, paging is off, so that a finger
  // moves the picture and not the list.
  const [isZoomed, setZoomed] = useState(false)

  // On phones, `contentOffset` selects the picture that is shown first. Browsers ignore it, so the effect
  // scrolls to that picture.
  const pages = useRef<ScrollView>(null)
  // Kept from the first render, so a later change of the width doesn't scroll back to this
  // picture. With an `index` of 2 and a width of 400, `x` is 800.
  const [start] = useState({ x: index * width, y: 0 })
  useLayoutEffect(() => pages.current?.scrollTo({ ...start, animated: false }), [start])

  return (
    <ScrollView
      ref={pages}
      horizontal
      pagingEnabled
      scrollEnabled={!isZoomed}
      showsHorizontalScrollIndicator={false}
      contentOffset={start}
      style={[styles.viewer, { width, height }]}
    >
      {imageUrls.map(({ url }) => (
        <View key={url} style={{ width, height }}>
          <Picture url={url} isZoomed={isZoomed} onZoom={setZoomed} />
        </View>
      ))}
    </ScrollView>
  )
}

type PictureProps = { url: string; isZoomed: boolean; onZoom: (isLarge: boolean) => void }

function Picture({ url, isZoomed, onZoom }: PictureProps) {
  // Created once for each mounted picture. A new zoom on every render would lose the scale and the
  // position of the fingers during a gesture.
  const [zoom] = useState(() => createZoom(close, onZoom))
  const [state, setState] = useState<'loading' | 'shown' | 'failed'>('loading')
  return (
    <Animated.View
      accessible
      accessibilityRole="imagebutton"
      accessibilityLabel="图片，点击关闭"
      style={[
        styles.picture,
        pageScroll(isZoomed ? 'none' : 'pan-x'),
        { transform: zoom.transform },
      ]}
      {...zoom.panHandlers}
    >
      <Image
        source={url}
        contentFit="contain"
        style={StyleSheet.absoluteFill}
        onLoad={() => setState('shown')}
        onError={() => setState('failed')}
      />
      {state === 'loading' && <ActivityIndicator color={theme.white} />}
      {state === 'failed' && <Text style={styles.text}>图片加载失败</Text>}
    </Animated.View>
  )
}

const preview = {
  /** Shows pictures on the whole screen. Does nothing while a preview is open already. */
  showImagePreview(props: ImagePreviewProps) {
    const content = <ImagePreview {...props} />
    showPanel({ key: KEY, place: 'bottom', label: '图片预览', content, onBack: close })
  },
}

/**
 * Returns the same object on every call, so it can be a dependency of an effect without running it
 * again.
 */
export const useImagePreview = () => preview

const styles = StyleSheet.create({
  viewer: { backgroundColor: '#000000' },
  picture: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  text: { ...theme.text.normal, color: theme.white },
})
