/*
 * A sheet in which the user searches the bank list and taps a row. The typed text is passed to
 * `findBanks` on each render, and a tap hands the whole `Bank` to `onChoose`. A choice doesn't
 * close the sheet by itself: the caller has to unmount it.
 */
import { useState } from 'react'
import { FlatList, StyleSheet, Text, TextInput, View } from 'react-native'
import { Empty } from '@/components/Empty'
import { Sheet, SheetBar } from '@/components/Modal/Sheet'
import { Touch } from '@/components/Touch'
import { theme } from '@/components/theme'
import { type Bank, findBanks } from './bankList'

type BankSheetProps = { onClose: () => void; onChoose: (bank: Bank) => void }

export const BankSheet = (props: BankSheetProps) => (
  <Sheet label="选择银行" onClose={props.onClose}>
    <SheetBar title="选择银行" onClose={props.onClose} />
    <Banks {...props} />
  </Sheet>
)

/**
 * The bank's code is the key of its row, so it must be unique in the list. With "handled", a tap
 * on a row chooses the bank even while the keyboard is open, instead of only closing the keyboard.
 */
function Banks({ onChoose }: BankSheetProps) {
  const [text, setText] = useState('')
  return (
    <View style={styles.content}>
      <TextInput
        role="searchbox"
        aria-label="搜索银行"
        placeholder="输入银行名称或编码搜索"
        placeholderTextColor={theme.hint}
        value={text}
        onChangeText={setText}
        style={styles.search}
      />
      <FlatList
        data={findBanks(text)}
        keyExtractor={({ value }) => value}
        keyboardShouldPersistTaps="handled"
        ListEmptyComponent={<Empty text="未找到匹配银行" />}
        renderItem={({ item: bank }) => (
          <Touch style={styles.row} onPress={() => onChoose(bank)}>
            <Text style={styles.name}>{bank.label}</Text>
            <Text style={styles.code}>{bank.value}</Text>
          </Touch>
        )}
      />
    </View>
  )
}

/**
 * The fixed height of the content keeps the sheet from jumping as the search finds more or fewer
 * banks.
 */
const styles = StyleSheet.create({
  content: { height: 420, gap: 8 },
  search: {
    ...theme.input,
    minHeight: 44,
    marginHorizontal: 20,
    paddingHorizontal: 14,
    borderRadius: 8,
    backgroundColor: theme.backgroundColor,
  },
  row: { minHeight: 54, justifyContent: 'center', paddingHorizontal: 20 },
  name: { ...theme.text.normal, color: theme.black },
  code: { ...theme.text.small, color: theme.slate },
})
