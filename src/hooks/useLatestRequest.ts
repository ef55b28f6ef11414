import { useState } from 'react'

/**
 * Recognises late responses. `begin` is called before a request, and the function that it returns tells
 * afterwards whether that request is still the latest one.
 */
export function useLatestRequest() {
  const [requests] = useState(() => {
    let last = 0
    return {
      begin() {
        last += 1
        const request = last
        return () => request === last
      },
    }
  })
  return requests
}
