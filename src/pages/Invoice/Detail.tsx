import { PdfDocument } from '@/components/PdfDocument'
import { SubmitBar } from '@/components/SubmitBar'
import { useLoginChanges } from '@/hooks/useLoginChanges'
import { startOver } from '@/routes/rootNavigation'
import type { InvoiceScreens, ScreenProps } from '@/routes/routes'
import { useMailInvoice } from './useMailInvoice'

export function Detail({ route }: ScreenProps<InvoiceScreens, 'Detail'>) {
  const { pdf, invoiceDocNo } = route.params
  const { confirm } = useMailInvoice()
  // Only a page that was opened by a link has a path. Anybody may have written the link.
  const isFromLink = !!route.path
  // The next user of the device must not see this invoice.
  useLoginChanges({ onSignOut: () => startOver('Home') })
  return (
    <>
      <PdfDocument url={pdf} isFromLink={isFromLink} />
      <SubmitBar label="发送到邮箱" submit={() => confirm(invoiceDocNo)} />
    </>
  )
}
