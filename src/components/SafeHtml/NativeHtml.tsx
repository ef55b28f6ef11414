/*
 * Renders HTML from the server with native views. While the HTML is parsed, each element passes
 * through `cleanElement`, so the renderers for pictures, tables and links see only what that has
 * kept. Pressed links go to `openLink`.
 */
import { Image } from 'expo-image'
import { useState } from 'react'
import { ScrollView, StyleSheet, View } from 'react-native'
import RenderHtml, { type CustomBlockRenderer, type TNode } from 'react-native-render-html'
import { usePageWidth } from '@/hooks/usePageWidth'
import { openLink } from '@/routes/links'
import { theme } from '../theme'
import { cleanElement } from './cleanElement'

type Size = { width: number; height: number }

/** Shows a picture in its own size, but never wider than the page. */
const Picture: CustomBlockRenderer = ({ tnode: { attributes } }) => {
  // Holds the place in 16:9 until the picture has loaded and reports its real size.
  const [size, setSize] = useState<Size>({ width: 320, height: 180 })
  // A width in the HTML wins, and the ratio comes from the file: width 200 with a file of 400 by
  // 300 gives a height of 150. Without a usable number, the file's width counts.
  const width = Number.parseInt(attributes.width ?? '', 10) || size.width
  return (
    <Image
      source={attributes.src}
      accessibilityLabel={attributes.alt}
      onLoad={({ source }) => setSize(source)}
      style={[styles.picture, { width, aspectRatio: size.width / size.height }]}
    />
  )
}

/**
 * Returns the cell count of the longest row, or 0 without rows. It doesn't look inside a row, so
 * tables nested in cells don't count. Six cells make the table at least 456 wide.
 */
const countColumns = (node: TNode): number =>
  node.tagName === 'tr' ? node.children.length : Math.max(0, ...node.children.map(countColumns))

/** A table that is as wide as the page. With many columns, it is wider and scrolls. */
const Table: CustomBlockRenderer = ({ TDefaultRenderer, ...props }) => (
  <ScrollView horizontal contentContainerStyle={styles.page}>
    <View style={[styles.table, { minWidth: countColumns(props.tnode) * 76 }]}>
      <TDefaultRenderer {...props} />
    </View>
  </ScrollView>
)

export default function NativeHtml({ html }: { html: string }) {
  return <RenderHtml source={{ html }} contentWidth={usePageWidth()} {...SETTINGS} />
}

/** A constant, because the library creates a new parser whenever one of these objects changes. */
const SETTINGS: Omit<Parameters<typeof RenderHtml>[0], 'source' | 'contentWidth'> = {
  domVisitors: {
    onElement(element) {
      // The element is changed in place. A refused one can't be dropped here, so it becomes an
      // empty `span`: its children must go too, or the text of a script would appear on the page.
      const clean = cleanElement(element.name, element.attribs)
      if (!clean) element.children = []
      element.name = clean?.name ?? 'span'
      element.attribs = clean?.attributes ?? {}
    },
  },
  renderers: { img: Picture, table: Table },
  renderersProps: { a: { onPress: (_, href) => void openLink(href) } },
  baseStyle: { color: theme.black, fontSize: 15 },
  tagsStyles: {
    a: { color: theme.primaryColor, textDecorationColor: theme.primaryColor },
    p: { lineHeight: 26 },
    li: { lineHeight: 26 },
    td: { padding: 7, borderWidth: StyleSheet.hairlineWidth, borderColor: theme.outline },
    th: { padding: 7, borderWidth: StyleSheet.hairlineWidth, borderColor: theme.outline },
  },
}

const styles = StyleSheet.create({
  picture: { maxWidth: '100%' },
  page: { minWidth: '100%' },
  table: { flexGrow: 1 },
})
