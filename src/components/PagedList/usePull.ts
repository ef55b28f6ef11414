import { useState } from 'react'

/** The props of a `RefreshControl`: it calls `refresh` and shows a spinner until that has ended. */
export function usePull(refresh: () => Promise<unknown>) {
  const [refreshing, setRefreshing] = useState(false)

  async function onRefresh() {
    setRefreshing(true)
    await refresh()
    setRefreshing(false)
  }
  return { refreshing, onRefresh }
}
