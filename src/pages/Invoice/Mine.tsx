/*
 * Lists the user's invoices, filtered by a status tab and by the text from the header search. Both
 * filters form the query that goes through `usePagedList` to `getInvoicesList`, and each row
 * becomes an `InvoiceCard`. The card's presses lead to the e-mail dialog or to the `Detail`
 * screen.
 */
import { PagedList } from '@/components/PagedList'
import { useHeaderSearch } from '@/components/Search/useHeaderSearch'
import { CoupeTabs } from '@/components/Tabs'
import { usePagedList } from '@/hooks/usePagedList'
import { useTab } from '@/hooks/useTab'
import type { InvoiceScreens, ScreenProps } from '@/routes/routes'
import { getInvoicesList } from '@/services/user'
import { useDispatch } from '@/store'
import { InvoiceCard } from './InvoiceCard'
import { useMailInvoice } from './useMailInvoice'

export function Mine({ navigation }: ScreenProps<InvoiceScreens, 'Mine'>) {
  const dispatch = useDispatch()
  const [invoiceStatus, setStatus] = useTab<(typeof TABS)[number]['value']>(TABS, '')
  const param = useHeaderSearch()
  const { askForAddress } = useMailInvoice()
  // The tab and the keyword belong to one query object, so they narrow the list together. The same
  // `param` is handed to the cards for highlighting.
  const list = usePagedList({ invoiceStatus, param }, (query) => dispatch(getInvoicesList(query)), {
    pageSize: 15,
  })

  return (
    <>
      <CoupeTabs tabs={TABS} currentTab={invoiceStatus} changeTab={setStatus} />
      <PagedList
        list={list}
        renderRow={(invoice) => (
          <InvoiceCard
            invoice={invoice}
            keyword={param}
            onMail={() => askForAddress(invoice.invoiceDocNo)}
            onOpen={(pdf) =>
              navigation.navigate('Detail', { pdf, invoiceDocNo: invoice.invoiceDocNo })
            }
          />
        )}
      />
    </>
  )
}

/**
 * `as const` keeps the literal values, from which the type of the selected tab is derived. The
 * value 1 must stay equal to `ISSUED` in `InvoiceCard`.
 */
const TABS = [
  { label: '全部', value: '' },
  { label: '未开票', value: 2 },
  { label: '已开票', value: 1 },
] as const
