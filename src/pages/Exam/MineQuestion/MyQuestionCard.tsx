/*
 * Shows a kept question as a card with buttons to remove it and to view it. The card sends the
 * removal request itself and tells its parent afterwards, so that the list can drop the row.
 * Viewing is left to the parent.
 */
import dayjs from 'dayjs'
import { StyleSheet, Text, View } from 'react-native'
import { Button } from '@/components/Button'
import { ListCard } from '@/components/ListCard'
import { highlightKeyword } from '@/components/Search/highlightKeyword'
import { Tag } from '@/components/Tag'
import { toast } from '@/components/Toast/toasts'
import { theme } from '@/components/theme'
import { useSubmit } from '@/hooks/useSubmit'
import { delQuestionErrorOrCollect } from '@/services/exam/collected'
import type { KeptQuestion } from '@/services/exam/types'
import { useDispatch } from '@/store'
import { parseQuestionContent } from '../questions'

type MyQuestionCardProps = {
  question: KeptQuestion
  keyword?: string
  /**
   * True for a bookmark, false for a wrong answer. It selects the wording of the button and
   * messages, and whether the foot shows a date or the number of errors.
   */
  isCollect: boolean
  onDelete: () => void
  onShow: () => void
}

export function MyQuestionCard({
  question,
  keyword,
  isCollect,
  onDelete,
  onShow,
}: MyQuestionCardProps) {
  // `id` is what the removal request takes. It isn't interchangeable with `questionId`, by which
  // the parent opens the question's details.
  const { id, questionName, questionTag, fillDate, errCount } = question
  const dispatch = useDispatch()
  const { submit, isBusy } = useSubmit(
    async () => {
      // Must be awaited before the lines below. If the request fails, the error skips them, so the
      // card stays in the list and no success is announced.
      await dispatch(delQuestionErrorOrCollect(id))
      toast.show(isCollect ? '已取消' : '已删除')
      onDelete()
    },
    isCollect ? '取消失败' : '删除失败',
  )
  // The content is extracted from `questionName` before the keyword is highlighted, so matches are
  // marked in the text that the user reads. A bookmark without a `fillDate` shows no date.
  return (
    <ListCard title={highlightKeyword(keyword, parseQuestionContent(questionName).content)}>
      <Tag text={questionTag} />
      <View style={styles.foot}>
        <Text style={styles.text}>
          {isCollect
            ? fillDate && dayjs(fillDate).format('YYYY年MM月DD日')
            : `错误次数：${errCount}次`}
        </Text>
        <Button
          size="mini"
          label={isCollect ? '取消收藏' : '删除'}
          disabled={isBusy}
          onPress={() => void submit()}
        />
        <Button type="primary" size="mini" label="查看详情" onPress={onShow} />
      </View>
    </ListCard>
  )
}

const styles = StyleSheet.create({
  foot: { flexDirection: 'row', alignItems: 'center', gap: 10, marginTop: 4 },
  text: { ...theme.text.small, flex: 1, color: theme.slate },
})
