import { config } from '@/config'
import { isSafeLink, isWebAddress } from '@/utils/links'

const words = (text: string) => new Set(text.trim().split(/\s+/))

/** Elements that are removed together with their content. */
const refused = words(`
  applet audio col colgroup embed frame frameset iframe math noembed noframes noscript object script
  select style svg template textarea title video xmp
`)

/** Any other element is replaced by a `span` with the same content. */
const allowed = words(`
  a abbr article aside b blockquote br cite code dd del dfn div dl dt em figcaption figure footer h1
  h2 h3 h4 h5 h6 header hr i img ins kbd li main mark ol p pre q s samp section small span strike
  strong sub sup table tbody td tfoot th thead tr u ul var wbr
`)

type Attributes = Record<string, string | undefined>

/** Returns the safe part of an element from the server's HTML, or undefined if it must be removed. */
export function cleanElement(name: string, attributes: Attributes) {
  if (refused.has(name)) return undefined
  if (name === 'center') return { name: 'div', attributes: { style: 'text-align:center' } }
  const kept: Attributes = { ...cleanAttributes(name, attributes), style: cleanStyle(attributes) }
  const entries = Object.entries(kept).filter((entry): entry is [string, string] => !!entry[1])
  const isText = !allowed.has(name) || (name === 'a' && !kept.href)
  return { name: isText ? 'span' : name, attributes: Object.fromEntries(entries) }
}

function cleanAttributes(name: string, attributes: Attributes): Attributes {
  const { href, src, alt, width, start, colspan, rowspan } = attributes
  switch (name) {
    case 'a':
      return { href: completeAddress(href, isSafeLink) }
    case 'img':
      return { src: completeAddress(src, isPicture), alt, width }
    case 'ol':
      return { start }
    case 'td':
    case 'th':
      return { colspan, rowspan }
    default:
      return {}
  }
}

const isPicture = (address: string) => isWebAddress(address) || address.startsWith('data:image/')

/** Addresses without a host belong to the platform's site. Links to a place inside the page are removed. */
function completeAddress(address: string | undefined, isAllowed: (address: string) => boolean) {
  if (!address || address.startsWith('#')) return undefined
  try {
    const { href } = new URL(address, config.domain)
    return isAllowed(href) ? href : undefined
  } catch {
    return undefined
  }
}

/** Styles that can neither move an element out of its place nor load a file. */
const safeStyle =
  /^\s*(color|background-color|font-(size|style|weight)|text-(align|decoration|indent))\s*:[^:]+$/i

/** Old pages have some styles in attributes. */
const cleanStyle = ({ style = '', align = '', color = '' }: Attributes) =>
  [...style.split(';'), `text-align:${align}`, `color:${color}`]
    .filter((part) => safeStyle.test(part))
    .join(';')
