/*
 * Renders one invoice record as a list card, with the title highlighted where it matches the
 * search keyword. `invoiceStatus` decides what can be done with it: an issued invoice gets a tag
 * and a foot of buttons, and any other shows just its data. The card keeps no state and reports
 * presses through `onMail` and `onOpen`.
 */
import dayjs from 'dayjs'
import { StyleSheet, Text, View } from 'react-native'
import { Button } from '@/components/Button'
import { InfoRow } from '@/components/InfoRow'
import { ListCard } from '@/components/ListCard'
import { highlightKeyword } from '@/components/Search/highlightKeyword'
import { Tag } from '@/components/Tag'
import { theme } from '@/components/theme'
import { isWeapp } from '@/platform/browser'
import type { InvoiceRecord } from '@/services/user'

/**
 * `onOpen` receives the record's PDF value, so the caller needn't look it up again.
 */
type InvoiceCardProps = {
  invoice: InvoiceRecord
  keyword: string
  onMail: () => void
  onOpen: (pdf: string) => void
}

const ISSUED = 1

export function InvoiceCard({ invoice, keyword, onMail, onOpen }: InvoiceCardProps) {
  // The default keeps `onOpen` supplied with a string when the record has no `invoicePdf`.
  const { invoiceTitle, invoiceDate, invoiceAmount, invoicePdf = '' } = invoice
  // Gates both the tag and the foot, so the mail and view buttons can't appear for an invoice with
  // another status.
  const isIssued = invoice.invoiceStatus === ISSUED
  return (
    <ListCard
      title={highlightKeyword(keyword, invoiceTitle)}
      aside={isIssued && <Tag type="success" text="已开票" />}
      foot={
        isIssued && (
          <View style={styles.foot}>
            <Button size="mini" label="发送邮箱" onPress={onMail} />
            {!isWeapp() && (
              <Button
                type="primary"
                size="mini"
                label="查看发票"
                onPress={() => onOpen(invoicePdf)}
              />
            )}
          </View>
        )
      }
    >
      <InfoRow isSmall label="票据代码" value={invoice.invoiceCode || '无'} />
      <InfoRow isSmall label="票据号码" value={invoice.invoiceNo || '无'} />
      <InfoRow
        isSmall
        label="票据时间"
        value={invoiceDate && dayjs(invoiceDate).format('YYYY年MM月DD日')}
      />
      {invoiceAmount !== undefined && <Text style={styles.price}>￥{invoiceAmount}</Text>}
    </ListCard>
  )
}

const styles = StyleSheet.create({
  foot: { flexDirection: 'row', justifyContent: 'flex-end', gap: 10 },
  price: { ...theme.text.normal, color: theme.red, fontWeight: 'bold' },
})
