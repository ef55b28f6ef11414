import { StyleSheet } from 'react-native'
import { BottomBar } from '@/components/BottomBar'
import { Button } from '@/components/Button'
import { PdfDocument } from '@/components/PdfDocument'
import type { InvoiceScreens, ScreenProps } from '@/routes/routes'
import { useMailInvoice } from './useMailInvoice'

/** An issued invoice. */
export function Detail({ route }: ScreenProps<InvoiceScreens, 'Detail'>) {
  const { pdf, invoiceDocNo } = route.params
  const { confirm } = useMailInvoice()
  // Only a page that was opened by a link has a path: the file may be anybody's then.
  const isFromLink = !!route.path
  return (
    <>
      <PdfDocument url={pdf} isFromLink={isFromLink} />
      <BottomBar>
        <Button
          type="primary"
          label="发送到邮箱"
          style={styles.button}
          onPress={() => confirm(invoiceDocNo)}
        />
      </BottomBar>
    </>
  )
}

const styles = StyleSheet.create({ button: { flex: 1 } })
