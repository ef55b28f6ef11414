/*
 * Turns an address such as `/pictures/cover-heart-0.svg` into an SVG. The functions near the end
 * write these addresses, and the router takes them apart again, so both must keep the order
 * drawing, symbol, tone. Each drawing puts a coloured `surface` at the back, adds its shapes, and
 * lets `draw` wrap the result. Nothing is stored: the same address gives the same picture.
 */
import { Router } from 'express'

/*
 * Draws the pictures of the sample data when they are requested. They share six colours and some symbols,
 * so that the data only has to name both: `cover('heart', 0)`.
 */

/** The paths of the symbols, on a square of 48 by 48. */
const symbols = {
  book: 'M24 14c-4-4-10-5-17-5v27c7 0 13 1 17 5 4-4 10-5 17-5V9c-7 0-13 1-17 5zm0 0v27',
  calendar: 'M8 12h32v28H8zm0 9h32M16 7v9M32 7v9M16 28h4m8 0h4m-16 6h4',
  cap: 'M24 10 4 19l20 9 20-9zM12 23v10c6 5 18 5 24 0V23m5-2v11',
  chart: 'M8 8v32h32M16 33V23m8 10V15m8 18v-8m8 8V11',
  clipboard: 'M12 10h24v32H12zM19 6h10v8H19zm-1 15h12m-12 7h12m-12 7h7',
  cycle: 'M10 20a15 15 0 0 1 27-4m1-8v9h-9m9 11a15 15 0 0 1-27 4m-1 8v-9h9',
  drip: 'M17 6h14v16c0 4-3 6-7 6s-7-2-7-6zm0 9h14M24 28v7m0 0c-2 3-3 4-3 5a3 3 0 0 0 6 0c0-1-1-2-3-5z',
  heart:
    'M24 41C12 33 6 26 6 18a9 9 0 0 1 18-4 9 9 0 0 1 18 4c0 8-6 15-18 23zM12 24h6l3-7 5 13 3-6h7',
  hospital: 'M10 42V14h28v28M5 42h38M20 42v-9h8v9M24 18v10m-5-5h10M17 14V7h14v7',
  lungs:
    'M24 7v13m0-3-7 6m7-6 7 6M18 13C12 15 7 25 7 34c0 7 11 5 11-2zm12 0c6 2 11 12 11 21 0 7-11 5-11-2z',
  people:
    'M17 22a6 6 0 1 0 0-12 6 6 0 0 0 0 12zM6 39c0-8 5-12 11-12s11 4 11 12zm25-17a5 5 0 1 0-1-10m3 15c6 0 9 4 9 12h-8',
  play: 'M7 10h34v24H7zm14 6 9 6-9 6zm-5 25h16',
  shield: 'M24 6l15 5v11c0 10-6 16-15 20-9-4-15-10-15-20V11zm0 10v14m-7-7h14',
}
/**
 * These names become parts of addresses that are split at hyphens, so a key of `symbols` must not
 * contain one.
 */
export type SymbolName = keyof typeof symbols

/**
 * Each pair is the dark colour, then the light one. Code that takes a pair apart relies on this
 * order.
 */
const colours = [
  ['#38b2b5', '#8bdcd6'],
  ['#4a8bd6', '#9cc8f2'],
  ['#4aa886', '#a3d8ba'],
  ['#7a80cc', '#bbbaee'],
  ['#dd9556', '#f5cf9f'],
  ['#d27588', '#f2bcc3'],
] as const

/**
 * Tones start again after the last pair: 7 gives 7 % 6 = 1. A negative or fractional tone finds no
 * pair and gets the first.
 */
const colour = (tone: number) => colours[tone % colours.length] ?? colours[0]

/**
 * The `viewBox` equals the size, so the content is measured in pixels. Without `xmlns`, browsers
 * would not show the file as a picture.
 */
export const draw = (width: number, height: number, content: string) =>
  `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}" viewBox="0 0 ${width} ${height}">${content}</svg>`

/**
 * `x` and `y` are the top left corner. The line grows with the symbol: at size 104 it is 2.4 × 104
 * / 48 = 5.2 wide.
 */
export const symbol = (name: SymbolName, x: number, y: number, size: number, stroke = '#fff') =>
  `<path transform="translate(${x} ${y}) scale(${size / 48})" d="${symbols[name]}" fill="none" stroke="${stroke}" stroke-width="2.4" stroke-linecap="round" stroke-linejoin="round"/>`

/**
 * The gradient has a fixed id, so an SVG can hold only one surface. A second one would take the
 * colours of the first.
 */
export function surface(tone: number, width: number, height: number, radius = 0) {
  const [dark, light] = colour(tone)
  return `<linearGradient id="surface" x2="1" y2="1"><stop stop-color="${dark}"/><stop offset="1" stop-color="${light}"/></linearGradient><rect width="${width}" height="${height}" rx="${radius}" fill="url(#surface)"/>`
}

/**
 * The walls have no fill of their own and take the white of the group in `scenery`. The windows
 * need the light colour to stand out.
 */
function hospital(light: string) {
  const windows = Array.from({ length: 8 }, (_, i) => {
    // Two rows of four: window 5 is at x = 332 + 1 × 22 = 354 and y = 222 + 26 = 248.
    const [x, y] = [332 + (i % 4) * 22, 222 + Math.floor(i / 4) * 26]
    return `<rect x="${x}" y="${y}" width="12" height="14" rx="2" fill="${light}"/>`
  })
  return `<path d="M320 204h96v100h-96zM416 236h70v68h-70zM356 176h24v28h-24z"/>${windows.join('')}`
}

const trees =
  '<path d="M360 306v-46a40 40 0 1 1 12 0v46zM440 306v-30a28 28 0 1 1 10 0v30zM500 308v-54a34 34 0 1 1 12 0v54z"/>'

/** Draws hills with a hospital or with trees. */
export function scenery(tone: number, width: number, height: number) {
  // The shapes are laid out for 640 by 360 and stretched to the requested size. Odd tones get
  // trees, even ones the hospital. The front hill comes last, because later shapes are painted
  // over earlier ones.
  return `${surface(tone, width, height)}<g transform="scale(${width / 640} ${height / 360})" fill="#fff">
    <circle cx="540" cy="80" r="120" opacity=".12"/><circle cx="540" cy="80" r="64" opacity=".18"/>
    <path d="M60 96a22 22 0 0 1 42-9 17 17 0 0 1 26 15 14 14 0 0 1-2 28H68a18 18 0 0 1-8-34z" opacity=".35"/>
    <path d="M0 290c120-70 220-60 330-20s210 30 310-30v120H0z" opacity=".22"/>
    <g opacity=".75">${tone % 2 ? trees : hospital(colour(tone)[1])}</g>
    <path d="M0 330c140-50 300-50 640-20v50H0z" opacity=".5"/>
  </g>`
}

/**
 * The keys are the first part of an address. All functions take the same parameters, so that the
 * router can call whichever one is named.
 */
const drawings = {
  // The symbol is centred in the circle: 118 + 104 / 2 = 170, and 138 + 52 = 190.
  cover: (name: SymbolName, tone: number) =>
    draw(
      640,
      360,
      `${scenery(tone, 640, 360)}<circle cx="170" cy="190" r="92" fill="#fff" opacity=".92"/>${symbol(name, 118, 138, 104, colour(tone)[0])}`,
    ),
  icon: (name: SymbolName, tone: number) =>
    draw(96, 96, surface(tone, 96, 96, 26) + symbol(name, 20, 20, 56)),
  journal: (name: SymbolName, tone: number) =>
    draw(
      300,
      405,
      `${surface(tone, 300, 405)}<path d="M28 36h180M28 56h110" stroke="#fff" stroke-width="9"/><path d="M0 150h300v170H0z" fill="#fff" opacity=".9"/>${symbol(name, 95, 180, 110, colour(tone)[0])}<path d="M28 364h90" stroke="#fff" stroke-width="6"/>`,
    ),
  // Ignores the symbol. The tone changes only the background and the cross on the cap.
  avatar: (_: SymbolName, tone: number) =>
    draw(
      160,
      160,
      `${surface(tone, 160, 160)}<path d="M50 74c0-26 12-40 30-40s30 14 30 40v22H50z" fill="#4b3f46"/><path d="M30 160c2-30 22-42 50-42s48 12 50 42z" fill="#fff"/><path d="M71 100h18v20a9 9 0 0 1-18 0z" fill="#f0c3a4"/><circle cx="80" cy="80" r="24" fill="#f8d5ba"/><path d="M56 76c2-16 14-20 26-18 12 1 20 6 22 18-14 0-22-4-27-9-4 5-12 9-21 9z" fill="#4b3f46"/><path d="M56 52c4-18 44-18 48 0l-4 9H60z" fill="#fff"/><path d="M80 42v12m-6-6h12" stroke="${colour(tone)[0]}" stroke-width="4"/>`,
    ),
}
type Drawing = keyof typeof drawings

const address = (drawing: Drawing, name: SymbolName, tone: number) =>
  `{site}/pictures/${drawing}-${name}-${tone}.svg`

export const cover = (name: SymbolName, tone: number) => address('cover', name, tone)
export const icon = (name: SymbolName, tone: number) => address('icon', name, tone)
export const journal = (name: SymbolName, tone: number) => address('journal', name, tone)
/**
 * The router passes on addresses without a known symbol, so this one names `people` although the
 * drawing doesn't use it.
 */
export const avatar = (tone: number) => address('avatar', 'people', tone)

/** Draws the picture that an address names. `files/pictures` has a few more pictures. */
export const pictures = Router().get('/:file', ({ params }, response, next) => {
  const [drawing, name, tone] = params.file.replace('.svg', '').split('-')
  // Other names, such as `share.png`, go on to the static files. `hasOwn` keeps out inherited
  // names such as `toString`.
  if (!Object.hasOwn(drawings, drawing ?? '') || !Object.hasOwn(symbols, name ?? '')) return next()
  // A missing or unreadable tone becomes 0.
  response.type('svg').send(drawings[drawing as Drawing](name as SymbolName, Number(tone) || 0))
})
