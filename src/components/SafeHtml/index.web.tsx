/*
 * Turns an HTML string into page elements, built from what `cleanElement` returns for each one.
 * The string is parsed into a separate document, `cleanNodes` walks that tree and builds a copy of
 * it, and a layout effect puts the copy into a `div` that React renders empty. One click handler
 * on that `div` serves the links inside it.
 */
import { type MouseEvent, useLayoutEffect, useRef } from 'react'
import { View } from 'react-native'
import { openLink } from '@/routes/links'
import { theme } from '../theme'
import { cleanElement } from './cleanElement'
import type { SafeHtmlProps } from './types'

/** Shows HTML from the server: its text, pictures, tables and links, but no scripts. */
export function SafeHtml({ html, style }: SafeHtmlProps) {
  const box = useRef<HTMLDivElement>(null)

  useLayoutEffect(() => {
    // A document from `DOMParser` runs no scripts and loads no files.
    const { body } = new DOMParser().parseFromString(html, 'text/html')
    // Replaces all earlier content, so a new `html` leaves nothing of the old one behind. React
    // renders no children in this `div`, so its own updates don't touch these nodes.
    box.current?.replaceChildren(...cleanNodes(body))
  }, [html])

  function open(event: MouseEvent) {
    // A click may land on a picture or bold text inside a link, so the search goes up from there.
    const link = (event.target as Element).closest('a')
    if (!link) return
    event.preventDefault()
    openLink(link.href)
  }
  return (
    <View style={style}>
      <style href="safe-html" precedence="default">
        {css}
      </style>
      {/* biome-ignore lint/a11y: the links inside can be focused and pressed. */}
      <div ref={box} className="safe-html" onClick={open} />
    </View>
  )
}

const cleanNodes = (parent: Element): Node[] =>
  [...parent.childNodes].flatMap((node) => {
    if (node instanceof Text) return new Text(node.data)
    // Comments and other nodes that are neither text nor elements are dropped.
    if (!(node instanceof Element)) return []
    const attributes = [...node.attributes].map(({ name, value }) => [name, value])
    const clean = cleanElement(node.localName, Object.fromEntries(attributes))
    // A refused element disappears with everything inside it, because its children are never
    // visited.
    if (!clean) return []
    const element = document.createElement(clean.name)
    for (const [name, value] of Object.entries(clean.attributes)) element.setAttribute(name, value)
    element.append(...cleanNodes(node))
    return element
  })

const css = `
.safe-html {
  color: ${theme.black};
  font: 15px/1.7 -apple-system, BlinkMacSystemFont, "Segoe UI", Roboto, Helvetica, Arial, sans-serif;
  overflow-wrap: anywhere;
}
.safe-html > :first-child { margin-top: 0 }
.safe-html > :last-child { margin-bottom: 0 }
.safe-html a:link { color: ${theme.primaryColor} }
.safe-html img { max-width: 100%; height: auto; vertical-align: middle }
.safe-html pre { white-space: pre-wrap }
.safe-html :is(ul, ol) { padding-left: 1.8em }
.safe-html table { display: block; overflow-x: auto; border-collapse: collapse }
.safe-html :is(td, th) { min-width: 4em; overflow-wrap: break-word; padding: 6px 8px; border: 1px solid ${theme.fieldBorder} }
`
