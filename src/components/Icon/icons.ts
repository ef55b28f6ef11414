/** The one set of icons: lines of the same weight on a field of 24 by 24. */
export const icons = {
  alert: '<circle cx="12" cy="12" r="9"/><path d="M12 7.5v5.5M12 16.4v.1"/>',
  back: '<path d="M15 4.5 7.5 12l7.5 7.5"/>',
  check: '<path d="m5 12.5 4.5 4.5L19 7.5"/>',
  close: '<path d="m6 6 12 12M18 6 6 18"/>',
  forward: '<path d="M9 4.5 16.5 12 9 19.5"/>',
  home: '<path d="M3.5 11.5 12 4l8.5 7.5M6 9.5V20h4.5v-5.5h3V20H18V9.5"/>',
  search: '<circle cx="10.8" cy="10.8" r="6.3"/><path d="m15.5 15.5 5 5"/>',
}

export type IconName = keyof typeof icons

export type DrawingProps = { svg: string; width: number; height: number }
