import { useEffect } from 'react'
import { config } from '@/config'
import { replacePage } from '@/platform/webPage'

function useLeave(address: string) {
  useEffect(() => replacePage(address), [address])
  return null
}

export const AppDownload = () => useLeave(config.appDownloadUrl)
export const GoodsDownload = () => useLeave(config.goodsDownloadUrl)
