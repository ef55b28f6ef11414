/*
 * Lists the ratings from patients page by page, 15 at a time, each as a card with its three
 * scores, the patient's words and an average. The average is worked out here from the scores of
 * the row, and missing names, scores and words get a placeholder.
 */
import { StyleSheet, Text } from 'react-native'
import { InfoRow } from '@/components/InfoRow'
import { ListCard } from '@/components/ListCard'
import { PagedList } from '@/components/PagedList'
import { theme } from '@/components/theme'
import { usePagedList } from '@/hooks/usePagedList'
import { getNurseList } from '@/services/plus/certification'
import type { NurseRating } from '@/services/plus/types'
import { useDispatch } from '@/store'

/** The average of the scores that a patient has given: "4.7". */
function overallScore({ serviceScore, specialScore, contentScore }: NurseRating): string {
  // A missing score becomes NaN or 0, and neither is above 0, so it's left out instead of lowering
  // the average. Scores of 5, 4 and nothing give 4.5, not 3.
  const given = [serviceScore, specialScore, contentScore].map(Number).filter((score) => score > 0)
  const sum = given.reduce((total, score) => total + score, 0)
  // Without any score, the division would be 0 / 0 and show "NaN".
  return given.length ? (sum / given.length).toFixed(1) : '--'
}

/** The ratings that the nurse got from patients. */
export function EvaluateList() {
  const dispatch = useDispatch()
  const list = usePagedList({}, (query) => dispatch(getNurseList(query)), { pageSize: 15 })
  return (
    <PagedList
      list={list}
      renderRow={(rating) => (
        <ListCard
          title={rating.patientName || '匿名患者'}
          aside={<Text style={styles.score}>综合评分: {overallScore(rating)}</Text>}
          foot={<Text style={styles.words}>{rating.serviceDesc || '暂无评价内容'}</Text>}
        >
          <InfoRow isSmall label="服务态度" value={rating.serviceScore || '--'} />
          <InfoRow isSmall label="服务质量" value={rating.specialScore || '--'} />
          <InfoRow isSmall label="服务流程" value={rating.contentScore || '--'} />
        </ListCard>
      )}
    />
  )
}

const styles = StyleSheet.create({
  score: { ...theme.text.normal, color: theme.warnText, fontWeight: 'bold' },
  words: { ...theme.text.normal, color: theme.black },
})
