/*
 * Draws a course card whose only variable part is the progress, and opens a popup when its button
 * is pressed.
 */
import { StyleSheet, Text, View } from 'react-native'
import { Button } from '@/components/Button'
import { IconLine } from '@/components/IconLine'
import { ListCard } from '@/components/ListCard'
import { usePopup } from '@/components/Modal/BottomPopup'
import { ProgressBar } from '@/components/ProgressBar'
import { Tag } from '@/components/Tag'
import { theme } from '@/components/theme'

/**
 * `percentage` runs from 0 to 100, whereas the bar takes a fraction: the default 66 is drawn as
 * 0.66 and written as 66%. Exactly 100 replaces both the bar and the number with a text.
 */
export function MeetCourseItem({ percentage = 66 }: { percentage?: number }) {
  const { showPopup } = usePopup()
  const start = () =>
    showPopup({ title: '课程详情', showRightClose: true, children: <Text>111</Text> })
  return (
    <ListCard title="专科培训" aside={<Tag type="success" text="学习中" />}>
      <IconLine icon="book" text="课程：7节 | 75人学习" />
      <View style={styles.foot}>
        <Text style={styles.text}>学习进度：</Text>
        {percentage === 100 ? (
          <Text style={styles.text}>已完成</Text>
        ) : (
          <>
            <ProgressBar percent={percentage / 100} style={styles.bar} />
            <Text style={styles.text}>{percentage}%</Text>
          </>
        )}
        <Button size="mini" type="primary" label="开始学习" onPress={start} />
      </View>
    </ListCard>
  )
}

/**
 * The bar takes the width that the texts and the button leave free in the row.
 */
const styles = StyleSheet.create({
  foot: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  text: { ...theme.text.small, color: theme.slate },
  bar: { flex: 1 },
})
