import type { ReactNode } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { ProgressBar } from '@/components/ProgressBar'
import { theme } from '@/components/theme'
import { Video } from '@/components/Video'
import { WholePicture } from '@/components/WholePicture'
import { parseQuestionContent, type QuestionItem } from '../questions'
import { QuestionTypeTag } from './QuestionTypeTag'

type QuestionViewProps = {
  question: QuestionItem
  /** How many questions there are. Missing for a single question. */
  total?: number
  /** On the right of the first line, such as the remaining time. */
  aside?: ReactNode
}

export function QuestionView({ question, total, aside }: QuestionViewProps) {
  const { index, qIndex = index, type, name, score, percentage } = question
  const { content, videoUrl, imageUrl } = parseQuestionContent(name)
  return (
    <View style={styles.view}>
      <View style={styles.head}>
        <QuestionTypeTag type={type} />
        {!!total && (
          <Text style={styles.total}>
            <Text style={styles.number}>{qIndex + 1}</Text>/{total}
          </Text>
        )}
        <View style={styles.aside}>{aside}</View>
      </View>
      <ProgressBar percent={percentage / 100} />
      <Text style={styles.text}>
        {qIndex + 1}. {content}
        {score !== undefined && `（${score}分）`}
      </Text>
      {!!videoUrl && <Video source={{ uri: videoUrl }} title="" playing={false} height={180} />}
      {!!imageUrl && <WholePicture url={imageUrl} label="题目图片" />}
    </View>
  )
}

const styles = StyleSheet.create({
  view: { gap: 12 },
  head: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  total: { ...theme.text.normal, color: theme.slate },
  number: { ...theme.text.title, color: theme.black, fontWeight: 'bold' },
  aside: { flex: 1, alignItems: 'flex-end' },
  text: { ...theme.text.large, color: theme.black },
})
