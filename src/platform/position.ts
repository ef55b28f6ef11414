import gcoord from 'gcoord'

/** A place on Chinese maps, which lie some hundred metres beside the rest of the world's. */
export type Position = { latitude: number; longitude: number }

/** "blocked": the system doesn't ask the user any more; only its settings help. */
export type LocationPermission = 'granted' | 'denied' | 'blocked'

/** What phones and browsers have in common. */
type Geolocation = {
  getCurrentPosition(
    found: (fix: { coords: Position }) => void,
    failed: (error: { code: number }) => void,
    options: object,
  ): void
}

const PRECISE = { enableHighAccuracy: true, timeout: 15_000, maximumAge: 10_000 }
const REASONS = ['', '没有定位权限', '无法确定位置，请检查定位服务', '定位超时']

/** Asks once where the device is. Rejects with what to tell the user. */
export const readPosition = (geolocation: Geolocation): Promise<Position> =>
  new Promise((resolve, reject) => {
    geolocation.getCurrentPosition(
      ({ coords }) => {
        const place: [number, number] = [coords.longitude, coords.latitude]
        const [longitude, latitude] = gcoord.transform(place, gcoord.WGS84, gcoord.GCJ02)
        resolve({ latitude, longitude })
      },
      ({ code }) => reject({ msg: REASONS[code] }),
      PRECISE,
    )
  })
