import { useState } from 'react'

/** For `RefreshControl`: a page that is pulled down loads again, and shows so until that is done. */
export function usePull(refresh: () => Promise<unknown>) {
  const [refreshing, setRefreshing] = useState(false)

  async function onRefresh() {
    setRefreshing(true)
    await refresh()
    setRefreshing(false)
  }
  return { refreshing, onRefresh }
}
