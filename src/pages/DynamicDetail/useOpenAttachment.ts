import { StackActions, useNavigation } from '@react-navigation/native'
import { toast } from '@/components/Toast/toasts'
import { isDocument, kindOfFile, useOpenFile } from '@/hooks/useOpenFile'
import { useStable } from '@/hooks/useStable'

/** Opens a file of an article. */
export function useOpenAttachment(name?: string) {
  const navigation = useNavigation()
  const openFile = useOpenFile()

  return useStable((url: string | undefined) => {
    if (!url) return toast.show('未找到文件')
    if (!isDocument(url)) return toast.show('暂不支持该文件格式！')
    if (kindOfFile(url) !== 'PDF') return openFile(url)
    // An article that is one PDF would open it again whenever the user comes back from it.
    navigation.dispatch(StackActions.replace('PdfView', { url, name }))
  })
}
