import { useImagePreview } from '@/components/ImagePreview'
import { useDialog } from '@/components/Modal/dialog'
import { toast } from '@/components/Toast/toasts'
import { config } from '@/config'
import { isWeapp } from '@/platform/browser'
import { openInMiniProgram } from '@/platform/weChatBrowser'
import { openLink } from '@/routes/links'
import { getDocType } from '@/utils/docType'
import { encodeFields } from '@/utils/encodeFields'
import { useNavigation } from './useNavigation'

/** What a stored file is by its address. Behind "?" stands who may see it, and for how long. */
export const kindOfFile = (url?: string) => getDocType(url?.split('?')[0])

const isOffice = (url: string) => ['PPT', 'Word', 'Excel'].includes(String(kindOfFile(url)))

/** Whether a file can be read on a page. */
export const isDocument = (url: string) => kindOfFile(url) === 'PDF' || isOffice(url)

/** Inside the address of the viewer, these would end the address of the file. */
const asPart = (url: string) => url.replace(/[\s?&#%+]/g, encodeURIComponent)

const refuse = () => void toast.show('文件无法打开')

/**
 * Shows a stored file where its kind can be read; `name` is the title of its page. Once she has left the
 * page that led to it, it stays closed.
 */
export function useOpenFile() {
  const navigation = useNavigation()
  const { showAlert } = useDialog()
  const { showImagePreview } = useImagePreview()

  return async function openFile(url: string | undefined, name = '附件') {
    if (!navigation.isFocused()) return
    if (!url) return showAlert({ title: '提示', info: '文件链接不存在' })
    const kind = kindOfFile(url)
    if (kind === 'Image') return showImagePreview({ imageUrls: [{ url }] })
    if (isWeapp() && isDocument(url)) {
      const file = encodeFields({ url, title: name, type: kind })
      return openInMiniProgram(`/pages/module1/Preview/index?${file}`).catch(refuse)
    }
    if (kind === 'PDF') return navigation.navigate('PdfView', { url, name })

    const isOpen = await openLink(isOffice(url) ? config.officeViewerUrl + asPart(url) : url)
    if (!isOpen) refuse()
  }
}
