import { type LocationPermission, readPosition } from './position'

/** The browser asks by itself, as soon as a page wants to know the position. */
export const askForLocation = async (): Promise<LocationPermission> => 'granted'

export const getCurrentPosition = () => readPosition(navigator.geolocation)

/** The map service answers pages of other sites only with a script that calls one of their functions. */
export function askMap(address: string): Promise<unknown> {
  const name = `mapAnswer_${Date.now()}_${Math.random().toString(36).slice(2)}`
  const script = document.createElement('script')
  script.src = `${address}&output=jsonp&callback=${name}`

  const answer = new Promise((resolve, reject) => {
    Object.assign(window, { [name]: resolve })
    script.onerror = reject
    setTimeout(reject, 10_000)
  })
  document.head.append(script)
  return answer.finally(() => {
    script.remove()
    // An answer that comes too late must still find its function.
    Object.assign(window, { [name]: () => {} })
  })
}
