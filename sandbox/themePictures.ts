import { Router } from 'express'
import { draw, type SymbolName, surface, symbol } from './pictures'

/** The pictures `template/1.png` to `8.png`, with their sizes. The titles are part of the pictures. */
const tiles: [title: string, name: SymbolName, width: number, height: number][] = [
  ['会议通知', 'clipboard', 125, 104],
  ['会议日程', 'calendar', 125, 104],
  ['专家介绍', 'people', 125, 104],
  ['在线考核', 'cap', 125, 104],
  ['会议直播', 'play', 125, 134],
  ['照片直播', 'heart', 125, 134],
  ['交通指南', 'cycle', 125, 104],
  ['住宿预订', 'hospital', 250, 74],
]

const columns: Record<string, SymbolName> = {
  meetDesc: 'heart',
  meetNotice: 'clipboard',
  meetSchedule: 'calendar',
  zxjf: 'chart',
  reservation: 'hospital',
  meetTraffic: 'cycle',
  meetLive: 'play',
  photoLive: 'people',
  courseList: 'book',
  zxkh: 'cap',
  meetPoster: 'people',
}

/** The background at the bottom of a page. */
const hills = () =>
  draw(
    750,
    640,
    '<g fill="#fff"><path d="M0 470c140-80 260-70 390-20s250 30 360-30v220H0z" opacity=".4"/><path d="M0 560c160-60 350-60 750-20v100H0z" opacity=".6"/></g>',
  )

const themes: Record<string, Record<string, () => string>> = {
  template: {
    ...Object.fromEntries(
      tiles.map(([title, name, width, height], i) => [
        i + 1,
        () =>
          draw(
            width * 3,
            height * 3,
            `<g transform="scale(3)">${surface(i, width, height, 8)}${symbol(name, width / 2 - 18, height / 2 - 30, 36)}<text x="${width / 2}" y="${height / 2 + 26}" text-anchor="middle" font-size="15" fill="#fff">${title}</text></g>`,
          ),
      ]),
    ),
    notice: () => draw(48, 48, symbol('drip', 0, 0, 48)),
    bottom: hills,
  },
  themed: { bottom: hills },
  red: Object.fromEntries(
    Object.entries(columns).map(([column, name]) => [
      column,
      // The page writes a name over the upper half of the picture.
      () => draw(96, 96, symbol(name, 44, 44, 44, '#c8102e')),
    ]),
  ),
}

/** The pictures that belong to the layouts of meeting pages. */
export const themePictures = Router().get('/:theme/:name.png', ({ params }, response, next) => {
  const picture = themes[params.theme]?.[params.name]
  if (picture) response.type('svg').send(picture())
  else next()
})
