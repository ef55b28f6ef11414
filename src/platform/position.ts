import gcoord from 'gcoord'

/** In the coordinates of Chinese maps, which differ from those of GPS by up to several hundred metres. */
export type Position = { latitude: number; longitude: number }

/** "blocked": the system no longer asks, and the user has to allow the location in the settings. */
export type LocationPermission = 'granted' | 'denied' | 'blocked'

type Geolocation = {
  getCurrentPosition(
    found: (fix: { coords: Position }) => void,
    failed: (error: { code: number }) => void,
    options: object,
  ): void
}

const PRECISE = { enableHighAccuracy: true, timeout: 15_000, maximumAge: 10_000 }
const REASONS = ['', '没有定位权限', '无法确定位置，请检查定位服务', '定位超时']

/** Reads the position once. Rejects with a message for the user. */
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
