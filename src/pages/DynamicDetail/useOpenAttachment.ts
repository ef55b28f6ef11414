import { StackActions, useNavigation } from '@react-navigation/native'
import { toast } from '@/components/Toast/toasts'
import { isDocument, kindOfFile, useOpenFile } from '@/hooks/useOpenFile'
import { useStable } from '@/hooks/useStable'
import type { ArticleFile } from '@/services/science'

/** Opens a file of an article. `isAll`: there is nothing else to read, and no way back to the rest. */
export function useOpenAttachment(title?: string) {
  const navigation = useNavigation()
  const openFile = useOpenFile()

  return useStable(({ url, name = title }: ArticleFile, isAll?: boolean) => {
    if (!url) return toast.show('未找到文件')
    if (!isDocument(url)) return toast.show('暂不支持该文件格式！')
    if (!isAll || kindOfFile(url) !== 'PDF') return openFile(url, name)
    navigation.dispatch(StackActions.replace('PdfView', { url, name }))
  })
}
