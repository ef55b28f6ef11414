import { useEffect } from 'react'
import { config } from '@/config'
import { replacePage } from '@/platform/webPage'

function useRedirect(address: string) {
  useEffect(() => replacePage(address), [address])
  return null
}

export const AppDownload = () => useRedirect(config.appDownloadUrl)
export const GoodsDownload = () => useRedirect(config.goodsDownloadUrl)
