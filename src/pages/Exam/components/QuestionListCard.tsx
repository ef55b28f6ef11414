import { useState } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { Button } from '@/components/Button'
import { ListCard } from '@/components/ListCard'
import { Price } from '@/components/Price'
import { highlightKeyword } from '@/components/Search/highlightKeyword'
import { Tag } from '@/components/Tag'
import { theme } from '@/components/theme'
import type { QuestionBank } from '@/services/exam/types'
import { PayPopup } from './PayPopup'
import { PracticeOptionsPopup } from './PracticeOptionsPopup'
import { PracticeRecordPopup } from './PracticeRecordPopup'
import { useBankAccess } from './useBankAccess'

type QuestionListCardProps = {
  bank: QuestionBank
  /** What the list was searched for. */
  keyword?: string
  showPrice?: boolean
  /** The user has practised with this bank before. */
  isShowRecord?: boolean
}

export function QuestionListCard({
  bank,
  keyword,
  showPrice,
  isShowRecord,
}: QuestionListCardProps) {
  const { questionTag, totalCount, price, iconUrl, isFree } = bank
  const [popup, setPopup] = useState<'options' | 'records' | 'sale'>()
  const { enter, showPurchased, isBusy } = useBankAccess(bank, {
    open: () => setPopup('options'),
    sell: () => setPopup('sale'),
  })
  const close = () => setPopup(undefined)

  function finishPurchase() {
    close()
    showPurchased()
  }

  return (
    <>
      <ListCard
        photo={{ src: iconUrl, icon: 'book' }}
        title={highlightKeyword(keyword, questionTag)}
        aside={
          showPrice &&
          (isFree === 'Y' ? <Tag type="warn" text="限时免费" /> : <Price money={price} />)
        }
      >
        <Text style={styles.text}>题数：{totalCount}道题</Text>
        <View style={styles.buttons}>
          {isShowRecord && (
            <Button size="mini" label="往期结果" onPress={() => setPopup('records')} />
          )}
          <Button
            type="primary"
            size="mini"
            label="开始练习"
            loading={isBusy}
            disabled={isBusy}
            onPress={enter}
          />
        </View>
      </ListCard>
      {popup === 'options' && <PracticeOptionsPopup questionTag={questionTag} onClose={close} />}
      {popup === 'sale' && <PayPopup bank={bank} onClose={close} onBuySuccess={finishPurchase} />}
      {popup === 'records' && <PracticeRecordPopup questionTag={questionTag} onClose={close} />}
    </>
  )
}

const styles = StyleSheet.create({
  text: { ...theme.text.small, color: theme.slate },
  buttons: { flexDirection: 'row', justifyContent: 'flex-end', gap: 10, marginTop: 4 },
})
