import { StyleSheet, Text, View } from 'react-native'
import { CourseLongCard } from '@/components/Course/CourseLongCard'
import { PagedList } from '@/components/PagedList'
import { Price } from '@/components/Price'
import { useHeaderSearch } from '@/components/Search/useHeaderSearch'
import { theme } from '@/components/theme'
import { config } from '@/config'
import { usePagedList } from '@/hooks/usePagedList'
import { useRecord } from '@/hooks/useRecord'
import { getUnUsePackageCount } from '@/services/activity'
import { getCourseList } from '@/services/course/lists'
import { useDispatch } from '@/store'

const PAID_COURSES = { dataType: 3, isFree: 2, courseType: '', orderBy: '' } as const

/** A package of the campaign pays for a number of courses. The user chooses them here. */
export function Exchange() {
  const dispatch = useDispatch()
  const param = useHeaderSearch()
  const { record: count = '--' } = useRecord('credits', () => dispatch(getUnUsePackageCount()))
  const list = usePagedList({ ...PAID_COURSES, param }, (query) => dispatch(getCourseList(query)))

  return (
    <>
      <View style={styles.strip}>
        <Text style={styles.text}>
          可兑换课程：<Text style={styles.count}>{count}</Text>节
        </Text>
        <Text style={styles.text}>截止时间：{config.campaignDeadline}</Text>
      </View>
      <PagedList
        list={list}
        renderRow={(course) => (
          <CourseLongCard course={course}>
            <Price money={course.coursePrice} />
          </CourseLongCard>
        )}
      />
    </>
  )
}

const styles = StyleSheet.create({
  strip: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'space-between',
    paddingVertical: 10,
    paddingHorizontal: 20,
    backgroundColor: theme.white,
  },
  text: { ...theme.text.normal, color: theme.black },
  count: { color: theme.red, fontWeight: 'bold' },
})
