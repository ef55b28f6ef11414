/*
 * The sheet, the alert and `openApp` are mocked, so the test plays the user: it takes the
 * `onSelect` given to the sheet and calls it once for each app. It then compares the links that
 * reach `openApp`, and the alert after a failure.
 */
import { Platform } from 'react-native'
import { openApp } from '@/routes/links'
import { actionSheets } from './Modal/ActionSheet'
import { dialogs } from './Modal/dialog'
import { openDirections } from './openDirections'

// Resolves with false, as if the app couldn't be opened, so a choice ends in the alert.
jest.mock('@/routes/links', () => ({ openApp: jest.fn(async () => false) }))
const sheet = jest.spyOn(actionSheets, 'showActionSheet').mockReturnValue()
const alert = jest.spyOn(dialogs, 'showAlert').mockReturnValue()

const amap = Platform.OS === 'ios' ? 'iosamap://path?' : 'amapuri://route/navi/?'
const place = { address: '会议中心 A&B', longitude: 116.4, latitude: 39.9 }

test.each([
  [undefined, '会议中心%20A%26B'],
  [encodeURIComponent, encodeURIComponent(place.address)],
])('links to the place, whatever characters its address contains', async (encode, name) => {
  openDirections(place, encode)
  const choose = sheet.mock.lastCall?.[0].onSelect as (label: string, app: string) => void
  choose('高德地图', '高德地图')
  choose('百度地图', '百度地图')
  // Calls from the earlier case may still be recorded, so only the last two count.
  expect(jest.mocked(openApp).mock.calls.slice(-2).flat()).toEqual([
    `${amap}sourceApplication=Pelura&dname=${name}&dlon=116.4&dlat=39.9&dev=1&m=2&t=0`,
    expect.stringMatching(
      /^baidumap:\/\/map\/direction\?destination=name:.+\|latlng:39.9,116.4&coord_type=gcj02&mode=driving&src=[\w.]+&t=\d+$/,
    ),
  ])
  // `open` shows its alert only after awaiting `openApp`, one microtask later.
  await Promise.resolve()
  expect(alert).toHaveBeenLastCalledWith({
    title: '提示',
    info: '打开百度地图失败，请确认是否正确安装',
  })
})
