/*
 * A sheet in which the user picks one of her saved invoice titles. It loads them when it is
 * mounted and passes the chosen one to `onPick`. The bar's confirm button leads to the screen that
 * manages them.
 */
import { ScrollView, StyleSheet } from 'react-native'
import { Empty } from '@/components/Empty'
import { TitleCard } from '@/components/Invoice/TitleCard'
import { Sheet, SheetBar } from '@/components/Modal/Sheet'
import { Notice } from '@/components/Notice'
import { useNavigation } from '@/hooks/useNavigation'
import { useRecord } from '@/hooks/useRecord'
import { asList } from '@/services/page'
import { getTitleList, type InvoiceTitleRecord } from '@/services/user'
import { useDispatch } from '@/store'

/**
 * Picking a title doesn't call `onClose`, so the caller has to close the sheet in `onPick` as
 * well.
 */
type SavedTitlesProps = {
  onPick: (title: InvoiceTitleRecord) => void
  onClose: () => void
}

export function SavedTitles({ onPick, onClose }: SavedTitlesProps) {
  const dispatch = useDispatch()
  const { navigate } = useNavigation()
  const { record, ...loading } = useRecord(
    'titles',
    () => dispatch(getTitleList({ pageIndex: 1, pageSize: 9999 })),
    '发票抬头加载失败',
  )

  // Stays undefined until the record is there, so the list isn't reported as empty while it is
  // loading or after a failure.
  const titles = record && asList(record)

  // Closes the sheet before leaving, so that it isn't still open when the user returns.
  function manage() {
    onClose()
    navigate('InvoiceTitle', { screen: 'Mine' })
  }
  return (
    <Sheet label="选择发票抬头" onClose={onClose}>
      <SheetBar title="选择发票抬头" onClose={onClose} confirmText="发票管理" onConfirm={manage} />
      <ScrollView style={styles.list}>
        {!record && <Notice {...loading} />}
        {titles?.length === 0 && <Empty />}
        {titles?.map((title) => (
          <TitleCard key={title.id} title={title} onPress={() => onPick(title)} />
        ))}
      </ScrollView>
    </Sheet>
  )
}

const styles = StyleSheet.create({ list: { height: 290 } })
