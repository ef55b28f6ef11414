/** The icons of the fixed menu entries look like those from the server: white lines on a coloured square. */
const tile = (from: string, to: string, lines: string) => `
<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 96 96">
  <linearGradient id="s" x2="1" y2="1"><stop stop-color="${from}"/><stop offset="1" stop-color="${to}"/></linearGradient>
  <rect width="96" height="96" rx="26" fill="url(#s)"/>
  <path transform="translate(20 20) scale(1.167)" d="${lines}" fill="none" stroke="#fff" stroke-width="2.4" stroke-linecap="round" stroke-linejoin="round"/>
</svg>`

/**
 * The paths are drawn on a field of 48 by 48. `tile` scales it by 1.167 to 56 and moves it by 20,
 * so the lines lie between 20 and 76 of the 96 units, with an equal margin on all sides.
 * Coordinates beyond 48 would eat into that margin.
 */
export const tiles = {
  meeting: tile(
    '#4a8bd6',
    '#9cc8f2',
    'M6 9h36v21H6zm18 21v6m-9 6 9-6 9 6M14 23v-5m7 5v-8m7 8v-6m7 6V14',
  ),
  research: tile(
    '#7a80cc',
    '#bbbaee',
    'M18 7h12m-9 0v13L9 38a3 3 0 0 0 3 4h24a3 3 0 0 0 3-4L27 20V7M14 31h20',
  ),
  journal: tile('#dd9556', '#f5cf9f', 'M11 6h20l7 7v29H11zM30 6v8h8M17 21h14m-14 7h14m-14 7h8'),
  care: tile(
    '#d27588',
    '#f2bcc3',
    'M6 23 24 8l18 15M11 20v20h26V20M24 35c-5-3-8-6-8-10a4 4 0 0 1 8-2 4 4 0 0 1 8 2c0 4-3 7-8 10z',
  ),
}
