import { useState } from 'react'
import { ScrollView, StyleSheet, Text, View } from 'react-native'
import { Sheet, SheetBar } from '@/components/Modal/Sheet'
import { Notice } from '@/components/Notice'
import { WhiteSearchBar } from '@/components/Search/WhiteSearchBar'
import { Touch } from '@/components/Touch'
import { theme } from '@/components/theme'
import { useRecord } from '@/hooks/useRecord'
import { type BranchPaper, type BranchPapers, getBranchTestCount } from '@/services/analysis'
import { useDispatch } from '@/store'

type PaperSheetProps = {
  paper?: BranchPaper
  onClose: () => void
  onSelect: (paper: BranchPaper) => void
}

/** Lets the user choose a paper: first the department, then one of its papers. */
export function PaperSheet({ paper, onClose, onSelect }: PaperSheetProps) {
  const dispatch = useDispatch()
  const [keyword, setKeyword] = useState('')
  const [branchId, setBranch] = useState<string>()
  const { record: branches, ...loading } = useRecord(
    'papers',
    () => dispatch(getBranchTestCount()),
    '获取失败',
  )

  const shown = keyword ? searchPapers(branches, keyword) : (branches ?? [])
  const current = shown.find((branch) => branch.branchId === branchId) ?? shown[0]

  return (
    <Sheet label="选择试卷" onClose={onClose}>
      <SheetBar title="选择试卷" onClose={onClose} />
      <WhiteSearchBar placeholder="搜索试卷" onType={setKeyword} />
      {shown.length ? (
        <View style={styles.columns}>
          <ScrollView style={styles.branches} keyboardShouldPersistTaps="handled">
            {shown.map((branch) => (
              <Row
                key={branch.branchId}
                text={`${branch.label}（${branch.subList.length}）`}
                isCurrent={branch === current}
                onPress={() => setBranch(branch.branchId)}
              />
            ))}
          </ScrollView>
          <ScrollView style={styles.papers} keyboardShouldPersistTaps="handled">
            {current?.subList.map((one) => (
              <Row
                key={one.paperId}
                text={one.paperName}
                isCurrent={one.paperId === paper?.paperId}
                onPress={() => onSelect(one)}
              />
            ))}
          </ScrollView>
        </View>
      ) : (
        <View style={styles.columns}>
          <Notice {...loading} gone={keyword ? '没有找到相关试卷' : '暂无试卷'} isSmall />
        </View>
      )}
    </Sheet>
  )
}

const searchPapers = (branches: BranchPapers[] = [], keyword: string) =>
  branches
    .map((branch) => ({
      ...branch,
      subList: branch.subList.filter(({ paperName = '' }) => paperName.includes(keyword)),
    }))
    .filter(({ subList }) => subList.length)

type RowProps = { text: string; isCurrent: boolean; onPress: () => void }

const Row = ({ text, isCurrent, onPress }: RowProps) => (
  <Touch role="radio" aria-checked={isCurrent} style={styles.row} onPress={onPress}>
    <Text style={[styles.text, isCurrent && styles.current]}>{text}</Text>
  </Touch>
)

const styles = StyleSheet.create({
  columns: { height: 334, flexDirection: 'row', justifyContent: 'center' },
  branches: { flex: 3, backgroundColor: theme.backgroundColor },
  papers: { flex: 5 },
  row: { minHeight: 44, justifyContent: 'center', paddingVertical: 8, paddingHorizontal: 12 },
  text: { ...theme.text.normal, color: theme.slate },
  current: { color: '#2276FC', fontWeight: 'bold' },
})
