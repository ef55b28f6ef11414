import { type LocationPermission, readPosition } from './position'

/** The browser asks by itself, as soon as a page wants to know the position. */
export const askForLocation = async (): Promise<LocationPermission> => 'granted'

export const getCurrentPosition = () => readPosition(navigator.geolocation)

/**
 * Web pages can read the map service only by JSONP: the response is a script that calls a global function,
 * whose name is in the request.
 */
export function askMap(url: string): Promise<unknown> {
  const name = `mapAnswer_${Date.now()}_${Math.random().toString(36).slice(2)}`
  const script = document.createElement('script')
  script.src = `${url}&output=jsonp&callback=${name}`

  const answer = new Promise((resolve, reject) => {
    Object.assign(window, { [name]: resolve })
    script.onerror = reject
    setTimeout(reject, 10_000)
  })
  document.head.append(script)
  return answer.finally(() => {
    script.remove()
    // The script of a late response still calls the global function.
    Object.assign(window, { [name]: () => {} })
  })
}
