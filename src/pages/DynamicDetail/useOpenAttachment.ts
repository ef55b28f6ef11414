import { toast } from '@/components/Toast/toasts'
import { isDocument, useOpenFile } from '@/hooks/useOpenFile'
import { useStableCallback } from '@/hooks/useStableCallback'
import type { ArticleFile } from '@/services/science'

export function useOpenAttachment(title?: string) {
  const openFile = useOpenFile()

  return useStableCallback(({ url, name = title }: ArticleFile) => {
    if (!url) return toast.show('未找到文件')
    if (!isDocument(url)) return toast.show('暂不支持该文件格式！')
    return openFile(url, name)
  })
}
