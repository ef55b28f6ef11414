import { StyleSheet } from 'react-native'
import { BottomBar } from '@/components/BottomBar'
import { Button } from '@/components/Button'
import { PdfDocument } from '@/components/PdfDocument'
import type { InvoiceScreens, ScreenProps } from '@/navigation/routes'
import { useMailInvoice } from './useMailInvoice'

/** An issued invoice. */
export function Detail({ route }: ScreenProps<InvoiceScreens, 'Detail'>) {
  const { pdf, invoiceDocNo } = route.params
  const { confirm } = useMailInvoice()
  return (
    <>
      <PdfDocument url={pdf} />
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
