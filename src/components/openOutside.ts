import { isWeapp } from '@/platform/browser'
import { openLink } from '@/routes/links'
import { dialogs } from './Modal/dialog'
import { toast } from './Toast/toasts'

/** Opens a page of another site. Mini programs of WeChat can't: there, the user is shown `refusal`. */
export async function openOutside(address: string | undefined, refusal: string) {
  if (isWeapp()) dialogs.showAlert({ type: 'warn', title: '提示', info: refusal })
  else if (!(await openLink(address ?? ''))) toast.show('网页无法打开')
}
