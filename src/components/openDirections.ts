import { Platform } from 'react-native'
import { config } from '@/config'
import { isWebIOS } from '@/platform/browser'
import { openApp } from '@/routes/links'
import { actionSheets } from './Modal/ActionSheet'
import { dialogs } from './Modal/dialog'

/** The coordinates are those of Chinese maps (GCJ-02). */
type Place = { address: string; longitude: number | string; latitude: number | string }

/** Encodes only the characters that have a meaning in the links below, such as "&". */
const encodeDelimiters = (text: string) => text.replace(/[\s%&#+|]/g, encodeURIComponent)

const amap = () =>
  Platform.OS === 'ios' || isWebIOS() ? 'iosamap://path?' : 'amapuri://route/navi/?'

/** Lets the user choose a map app, which shows the way to a place. */
export function openDirections({ address, longitude, latitude }: Place, encode = encodeDelimiters) {
  const name = encode(address)
  const links = {
    高德地图: `${amap()}sourceApplication=Pelura&dname=${name}&dlon=${longitude}&dlat=${latitude}&dev=1&m=2&t=0`,
    百度地图:
      `baidumap://map/direction?destination=name:${name}|latlng:${latitude},${longitude}` +
      `&coord_type=gcj02&mode=driving&src=${config.appPackageId}&t=${Date.now()}`,
  }
  const apps = Object.keys(links) as (keyof typeof links)[]

  async function open(app: keyof typeof links) {
    if (await openApp(links[app])) return
    dialogs.showAlert({ title: '提示', info: `打开${app}失败，请确认是否正确安装` })
  }
  actionSheets.showActionSheet({ actions: apps, onSelect: (_, app) => void open(app) })
}
