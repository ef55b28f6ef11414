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

/** The kind of a stored file. The query of its URL only says who may open it, and until when. */
export const kindOfFile = (url?: string) => getDocType(url?.split('?')[0])

const isOffice = (url: string) => ['PPT', 'Word', 'Excel'].includes(String(kindOfFile(url)))

/** Whether a file is a PDF or Office document, which the app can show on a page. */
export const isDocument = (url: string) => kindOfFile(url) === 'PDF' || isOffice(url)

/** Encodes the characters that would end the file's URL inside the viewer's URL. */
const encodeFile = (url: string) => url.replace(/[\s?&#%+]/g, encodeURIComponent)

const showError = () => void toast.show('文件无法打开')

/**
 * Opens a stored file in the right viewer for its kind. `name` is the title of the viewer's page. Nothing
 * opens once the user has left the current page.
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
      return openInMiniProgram(`/pages/module1/Preview/index?${file}`).catch(showError)
    }
    if (kind === 'PDF') return navigation.navigate('PdfView', { url, name })

    const isOpen = await openLink(isOffice(url) ? config.officeViewerUrl + encodeFile(url) : url)
    if (!isOpen) showError()
  }
}
