/**
 * Holds the inner SVG markup of the icons by name, and the types that the code around them shares.
 * The strings have no `<svg>` element of their own. The component `Icon` puts one around them,
 * which supplies the view box, the width and the round ends of the lines, and `fill="none"`, so a
 * shape is only an outline unless it sets a fill itself. `THUMB` and `STAR` are each used by an
 * outlined and a filled entry, so both states keep the same contour. `IconName` follows from the
 * keys, so a new entry can be used without any other change.
 */
const THUMB =
  'M7.5 10.5 11 3.8a2.2 2.2 0 0 1 2.4 2.6L12.8 9.5h5.4a2 2 0 0 1 2 2.4l-1.3 6.5a2 2 0 0 1-2 1.6H7.5ZM7.5 10.5H4V20h3.5'
/**
 * The path starts at the top point, 12 3.5. The pairs after it are relative steps, because the
 * first command is a lower-case `m`: 2.6 5.4 leads to 14.6 8.9, and 5.9 .8 from there to 20.5 9.7.
 * Each upper-case `L` is an absolute position, so a changed step moves only the corners up to the
 * next `L`. The shape is symmetrical about x = 12, for example 14.6 and 9.4 at a height of 8.9, so
 * a change on one side needs its mirror image on the other. `Z` draws the last edge.
 */
const STAR = 'm12 3.5 2.6 5.4 5.9.8-4.3 4.1 1 5.9L12 16.9l-5.2 2.8 1-5.9L3.5 9.7l5.9-.8Z'

/**
 * All icons, drawn on 24 by 24 points with lines of the same width. Filled shapes use `currentColor`, the
 * colour of the icon.
 */
export const icons = {
  alert: '<circle cx="12" cy="12" r="9"/><path d="M12 7.5v5.5M12 16.4v.1"/>',
  back: '<path d="M15 4.5 7.5 12l7.5 7.5"/>',
  bag: '<path d="M5.5 8h13l1 12.5h-15ZM8.5 11V7a3.5 3.5 0 0 1 7 0v4"/>',
  bell: '<path d="M6 10a6 6 0 0 1 12 0c0 5.5 2 7 2 7H4s2-1.5 2-7ZM10 20.2h4"/>',
  book: '<path d="M12 6.5C10 4.8 7 4.3 3.5 4.5v14c3.5-.2 6.5.3 8.5 2 2-1.7 5-2.2 8.5-2v-14c-3.5-.2-6.5.3-8.5 2Zm0 0v14"/>',
  bookFilled:
    '<path d="M12 6.5C10 4.8 7 4.3 3.5 4.5v14c3.5-.2 6.5.3 8.5 2 2-1.7 5-2.2 8.5-2v-14c-3.5-.2-6.5.3-8.5 2Z" fill="currentColor"/><path d="M12 8.5v9.5" stroke="#fff"/>',
  calendar:
    '<rect x="3.5" y="5.5" width="17" height="15" rx="2"/><path d="M8 3v4.5M16 3v4.5M3.5 11h17"/>',
  camera:
    '<path d="M3.5 8.5a2 2 0 0 1 2-2H8l1.5-2.5h5L16 6.5h2.5a2 2 0 0 1 2 2v9a2 2 0 0 1-2 2h-13a2 2 0 0 1-2-2Z"/><circle cx="12" cy="12.8" r="3.5"/>',
  cap: '<path d="m12 4.5 10 4.5-10 4.5L2 9ZM6 11v5c3.5 2.7 8.5 2.7 12 0v-5M22 9v6"/>',
  card: '<rect x="3" y="5" width="18" height="14" rx="2"/><circle cx="8.5" cy="10.3" r="1.8"/><path d="M5.8 15.8a2.7 2.7 0 0 1 5.4 0M14.5 10h3.5M14.5 14h3.5"/>',
  care: '<path d="M3.5 11.5 12 4l8.5 7.5M6 9.5V20h12V9.5M12 17c-2.3-1.5-3.5-2.8-3.5-4.4a1.9 1.9 0 0 1 3.5-1 1.9 1.9 0 0 1 3.5 1c0 1.6-1.2 2.9-3.5 4.4Z"/>',
  chart: '<path d="M4 4v16h16M8.5 16v-4M12.5 16V8M16.5 16v-6"/>',
  chats:
    '<path d="M8.8 15.4c-.6 0-1.2-.1-1.8-.2l-2.8 1.5.5-2.7a5.5 5.5 0 0 1-2.2-4.4C2.5 6.4 5.4 4 9 4c3 0 5.5 1.7 6.3 4.1M15.5 9.8c-3.3 0-6 2.2-6 4.9s2.7 4.9 6 4.9c.6 0 1.2-.1 1.8-.2l2.5 1.4-.5-2.4a4.7 4.7 0 0 0 2.2-3.7c0-2.7-2.7-4.9-6-4.9Z"/>',
  check: '<path d="m5 12.5 4.5 4.5L19 7.5"/>',
  clock: '<circle cx="12" cy="12" r="9"/><path d="M12 7v5.2l3.3 2"/>',
  close: '<path d="m6 6 12 12M18 6 6 18"/>',
  copy: '<rect x="8.5" y="8.5" width="12" height="12" rx="2"/><path d="M15.5 5.5a2 2 0 0 0-2-2h-8a2 2 0 0 0-2 2v8a2 2 0 0 0 2 2"/>',
  crown: '<path d="M4.5 15.5 3 7l5 3.5L12 4.5l4 6L21 7l-1.5 8.5ZM5 19.5h14"/>',
  down: '<path d="M4.5 9 12 16.5 19.5 9"/>',
  download: '<path d="M12 3.5v12M7 11l5 5 5-5M4 20.5h16"/>',
  edit: '<path d="m4 20 1-4.5L16.2 4.3a1.8 1.8 0 0 1 2.6 0l.9.9a1.8 1.8 0 0 1 0 2.6L8.5 19ZM14 6.5l3.5 3.5"/>',
  exam: '<rect x="5" y="5" width="14" height="15.5" rx="2"/><path d="M9 3.5h6V7H9ZM8.8 13.5l2.3 2.3 4.1-4.3"/>',
  eye: '<path d="M2.5 12S6 5.5 12 5.5 21.5 12 21.5 12 18 18.5 12 18.5 2.5 12 2.5 12Z"/><circle cx="12" cy="12" r="3"/>',
  eyeOff:
    '<path d="M2.5 9.5c2 2.7 5.3 5 9.5 5s7.5-2.3 9.5-5M12 14.5v3.5M6.7 13.4 5 16.3M17.3 13.4l1.7 2.9"/>',
  file: '<path d="M6 3.5h8l5 5V19a1.5 1.5 0 0 1-1.5 1.5h-11A1.5 1.5 0 0 1 5 19V5a1.5 1.5 0 0 1 1-1.5ZM13.5 3.5V9H19M8.5 13h7M8.5 16.5h4.5"/>',
  filter: '<path d="M4 4.5h16l-6.2 7.7v6.3L10.2 20.5v-8.3Z"/>',
  fingerprint:
    '<path d="M6 6.2a8.5 8.5 0 0 1 12 0M4 13.5v-2a8 8 0 0 1 16 0v2M7.5 18.5c-.6-2-.7-4-.5-7a5 5 0 0 1 10 0c0 2.5.1 4.5-.5 7M12 11.5c0 3.5 0 6-1 9"/>',
  flag: '<path d="M5.5 21V4M5.5 4.5c4.5-2.5 8.5 2.5 13 0v9c-4.5 2.5-8.5-2.5-13 0"/>',
  forward: '<path d="M9 4.5 16.5 12 9 19.5"/>',
  fullScreen: '<path d="M4 9V4h5M15 4h5v5M20 15v5h-5M9 20H4v-5"/>',
  gift: '<path d="M3.5 7.5h17V11h-17ZM5 11v9.5h14V11M12 7.5v13M12 7.5C7.5 7.5 6.5 3.5 9 3.5c2 0 3 4 3 4s1-4 3-4c2.5 0 1.5 4-3 4Z"/>',
  home: '<path d="M3.5 11.5 12 4l8.5 7.5M6 9.5V20h4.5v-5.5h3V20H18V9.5"/>',
  homeFilled:
    '<path d="M6 9.5V20h4.5v-5.5h3V20H18V9.5L12 4Z" fill="currentColor"/><path d="M3.5 11.5 12 4l8.5 7.5"/>',
  hospital: '<path d="M5 20.5V4.5h14v16M3 20.5h18M9.5 20.5V16h5v4.5M12 7v5M9.5 9.5h5"/>',
  keyboard:
    '<rect x="2.5" y="6" width="19" height="12.5" rx="2"/><path d="M6.5 10v.1M10.2 10v.1M13.8 10v.1M17.5 10v.1M8.5 14.5h7"/>',
  like: `<path d="${THUMB}"/>`,
  likeFilled: `<path d="${THUMB}" fill="currentColor"/>`,
  location:
    '<path d="M12 21s7-6.2 7-11.3a7 7 0 0 0-14 0C5 14.8 12 21 12 21Z"/><circle cx="12" cy="9.8" r="2.5"/>',
  lock: '<rect x="5" y="10.5" width="14" height="10" rx="2"/><path d="M8 10.5V7.5a4 4 0 0 1 8 0v3M12 14.5v2"/>',
  mail: '<rect x="3" y="5" width="18" height="14" rx="2"/><path d="m3.5 7 8.5 6 8.5-6"/>',
  man: '<circle cx="10" cy="14" r="5.5"/><path d="m14 10 5.5-5.5M14.5 4.5h5v5"/>',
  megaphone:
    '<path d="M4 9.5v5h3.5l8.5 4V5.5l-8.5 4ZM19 9.3a3.8 3.8 0 0 1 0 5.4M8 14.5l1.3 5h2.4L10.8 16"/>',
  message:
    '<path d="M5.5 4.5h13a2 2 0 0 1 2 2v8.5a2 2 0 0 1-2 2H11l-4.5 3.5V17h-1a2 2 0 0 1-2-2V6.5a2 2 0 0 1 2-2ZM8 9h8M8 12.5h5"/>',
  microphone:
    '<rect x="9" y="3" width="6" height="11" rx="3"/><path d="M5.5 11.5a6.5 6.5 0 0 0 13 0M12 18v3"/>',
  minus: '<path d="M5 12h14"/>',
  moments:
    '<circle cx="12" cy="12" r="9"/><path d="M12 8.2 20.7 13.2M15.3 10.1v10.1M15.3 13.9 6.6 18.9M12 15.8 3.3 10.8M8.7 13.9V3.8M8.7 10.1 17.4 5.1"/>',
  more: '<path d="M5.5 12v.1M12 12v.1M18.5 12v.1" stroke-width="2.6"/>',
  pause: '<path d="M8.5 5v14M15.5 5v14"/>',
  people:
    '<circle cx="9" cy="8.5" r="3.5"/><path d="M2.5 19.5a6.5 6.5 0 0 1 13 0M15.5 5.3a3.5 3.5 0 0 1 0 6.4M18 14.2a6.5 6.5 0 0 1 3.5 5.3"/>',
  peopleFilled:
    '<g fill="currentColor"><circle cx="9" cy="8.5" r="3.5"/><path d="M2.5 19.5a6.5 6.5 0 0 1 13 0Z"/></g><path d="M15.5 5.3a3.5 3.5 0 0 1 0 6.4M18 14.2a6.5 6.5 0 0 1 3.5 5.3"/>',
  phone:
    '<path d="M8.7 4 5.5 4.2A2 2 0 0 0 3.7 6.4 17 17 0 0 0 17.6 20.3a2 2 0 0 0 2.2-1.8l.2-3.2-4.3-1.7-2 2a12.5 12.5 0 0 1-5.3-5.3l2-2Z"/>',
  picture:
    '<rect x="3.5" y="4.5" width="17" height="15" rx="2"/><circle cx="8.7" cy="9.5" r="1.5"/><path d="m4 17.5 4.8-4.3 3 2.8 3.7-4 5 5"/>',
  play: '<path d="M7.5 4.8v14.4L19 12Z"/>',
  plus: '<path d="M12 5v14M5 12h14"/>',
  question:
    '<circle cx="12" cy="12" r="9"/><path d="M9.3 9.6a2.7 2.7 0 1 1 3.9 2.4c-.8.4-1.2.9-1.2 1.8M12 16.9v.1"/>',
  receipt: '<path d="M6 3.5v17l2-1.5 2 1.5 2-1.5 2 1.5 2-1.5 2 1.5v-17ZM9.5 8h5M9.5 12h5"/>',
  refresh:
    '<path d="M20 5v5h-5M4 19v-5h5M5.3 9.5a7.2 7.2 0 0 1 12.5-1.8L20 10M4 14l2.2 2.3a7.2 7.2 0 0 0 12.5-1.8"/>',
  scan: '<path d="M4 8.5V6a2 2 0 0 1 2-2h2.5M15.5 4H18a2 2 0 0 1 2 2v2.5M20 15.5V18a2 2 0 0 1-2 2h-2.5M8.5 20H6a2 2 0 0 1-2-2v-2.5M3.5 12h17"/>',
  search: '<circle cx="10.8" cy="10.8" r="6.3"/><path d="m15.5 15.5 5 5"/>',
  send: '<path d="M12 20V4.5M5 11.5l7-7 7 7"/>',
  settings:
    '<path d="M10.3 5.3 10.4 2.9h3.2l.1 2.4 1.8.8 1.8-1.6 2.2 2.2-1.6 1.8.8 1.8 2.4.1v3.2l-2.4.1-.8 1.8 1.6 1.8-2.2 2.2-1.8-1.6-1.8.8-.1 2.4h-3.2l-.1-2.4-1.8-.8-1.8 1.6-2.2-2.2 1.6-1.8-.8-1.8-2.4-.1v-3.2l2.4-.1.8-1.8-1.6-1.8 2.2-2.2 1.8 1.6Z"/><circle cx="12" cy="12" r="3"/>',
  share: '<path d="M12 15V3.5M7.5 7.5 12 3l4.5 4.5M6.5 11H5v9.5h14V11h-1.5"/>',
  star: `<path d="${STAR}"/>`,
  starFilled: `<path d="${STAR}" fill="currentColor"/>`,
  stethoscope:
    '<path d="M6.5 3.5h-2V9a4.5 4.5 0 0 0 9 0V3.5h-2M9 13.5v2a5 5 0 0 0 10 0V13"/><circle cx="19" cy="11" r="2"/>',
  ticket: '<path d="M3.5 6.5h17V10a2 2 0 0 0 0 4v3.5h-17V14a2 2 0 0 0 0-4ZM14 10v.1M14 13.9v.1"/>',
  top: '<path d="M5 4.5h14M12 20V8.5M6 14l6-6 6 6"/>',
  trash: '<path d="M4 6.5h16M9 6.5V4h6v2.5M6 6.5 7 20h10l1-13.5M10 10.5v5.5M14 10.5v5.5"/>',
  up: '<path d="M4.5 15 12 7.5l7.5 7.5"/>',
  user: '<circle cx="12" cy="8" r="4"/><path d="M4.5 20.5a7.5 7.5 0 0 1 15 0"/>',
  userFilled:
    '<g fill="currentColor"><circle cx="12" cy="8" r="4"/><path d="M4.5 20.5a7.5 7.5 0 0 1 15 0Z"/></g>',
  woman: '<circle cx="12" cy="9" r="5.5"/><path d="M12 14.5V21M8.5 18h7"/>',
}

/**
 * Derived from the object, so a misspelt name is a type error, and so is a name whose entry has
 * been removed. This works only while `icons` has no wider type: annotated as a record of strings,
 * it would accept every string as a name. The check ends at compile time. If a name comes from
 * data and has been cast to this type, `icons[name]` can be `undefined`, and `Icon` would then
 * write that word into the SVG instead of a shape.
 */
export type IconName = keyof typeof icons

/**
 * What both versions of `Drawing` take, the one for phones and the one for browsers. `svg` has to
 * be a whole `<svg>` element, not an entry of `icons`. Its root must have no `width` or `height`,
 * because the browser version inserts them after the first `<svg`, and an attribute that occurs
 * twice makes the XML invalid. It also needs `xmlns`, without which browsers don't show an SVG as
 * an image. If the ratio differs from that of the view box, the drawing is fitted and centred: an
 * icon at 24 by 48 is still drawn 24 by 24.
 */
export type DrawingProps = { svg: string; width: number; height: number }
