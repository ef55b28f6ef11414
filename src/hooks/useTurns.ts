import { useState } from 'react'

/**
 * Tells a late answer from the one that is waited for: `begin` starts a new turn, and what it
 * returns says whether that turn is still the last one.
 */
export function useTurns() {
  const [turns] = useState(() => {
    let last = 0
    return {
      begin() {
        last += 1
        const turn = last
        return () => turn === last
      },
    }
  })
  return turns
}
