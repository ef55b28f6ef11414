import { useEffect } from 'react'
import { config } from '@/config'
import { openPage } from '@/platform/webPage'

function useLeave(address: string) {
  useEffect(() => openPage(address), [address])
  return null
}

export const AppDownload = () => useLeave(config.appDownloadUrl)
export const GoodsDownload = () => useLeave(config.goodsDownloadUrl)
