/*
 * Shows three journals above a fixed list of research topics. The journals are loaded, and until
 * they arrive a notice stands in their place. The topics are constants, so their links work
 * whether or not the journals load. Pressing one leads to the lesson tab, filtered by the topic's
 * course type.
 */
import { ScrollView, StyleSheet, View } from 'react-native'
import { JournalCard } from '@/components/CoverCard'
import { HomeSectionTitle } from '@/components/HomeSectionTitle'
import type { IconName } from '@/components/Icon/icons'
import { LinkItem } from '@/components/LinkItem'
import { Notice } from '@/components/Notice'
import { PageHead } from '@/components/PageHead'
import { useNavigation } from '@/hooks/useNavigation'
import { useRecord } from '@/hooks/useRecord'
import { getPeriodicalList } from '@/services/contribute'
import { useDispatch } from '@/store'

/** A few journals, and links to the courses about research. */
export function Recommended() {
  const dispatch = useDispatch()
  const { navigate } = useNavigation()
  // The rest of the result, without `record`, is handed to Notice, which takes the place of the
  // journals while there is no record.
  const { record: journals, ...loading } = useRecord('journals', () =>
    dispatch(getPeriodicalList({ pageIndex: 1, pageSize: 3 })),
  )

  // The nested `screen` and `params` reach the Lesson screen inside Home. With `pop`, the
  // navigator goes back to a Home that is already in the stack instead of putting another one on
  // top.
  const openCourses = (courseType: string) =>
    navigate('Home', { screen: 'Lesson', params: { filter: { courseType } } }, { pop: true })

  return (
    <ScrollView contentContainerStyle={styles.page}>
      <PageHead {...HEAD} />
      {journals ? (
        <View style={styles.journals}>
          {journals.list.map((journal) => (
            <JournalCard key={journal.id} {...journal} refusal={REFUSAL} />
          ))}
        </View>
      ) : (
        <View style={styles.place}>
          <Notice {...loading} isSmall />
        </View>
      )}
      <View style={styles.links}>
        <HomeSectionTitle label="检索推荐" />
        {TOPICS.map(({ title, icon, courseType }) => (
          <LinkItem key={title} icon={icon} title={title} onPress={() => openCourses(courseType)} />
        ))}
      </View>
    </ScrollView>
  )
}

/**
 * Guides shows the same head, so a change here affects both. `as const` keeps `icon` a literal
 * type, where a plain `string` would not fit a prop limited to icon names.
 */
export const HEAD = {
  title: '护理指南、共识、标准',
  text: 'Specialty Nursing Guide',
  icon: 'file',
} as const

const REFUSAL = 'Pelura小程序暂无法进行浏览，请前往PeluraH5或PeluraApp打开浏览'

type Topic = { title: string; icon: IconName; courseType: string }

/**
 * The titles are also the React keys, so each must be different. A press on 统计方法, for example,
 * opens the lessons with the filter `{ courseType: 'tjff' }`.
 */
const TOPICS: Topic[] = [
  { title: '科研选题', icon: 'edit', courseType: '' },
  { title: '文献相关', icon: 'book', courseType: '' },
  { title: '统计方法', icon: 'chart', courseType: 'tjff' },
  { title: '量表相关', icon: 'exam', courseType: '' },
]

const styles = StyleSheet.create({
  page: { paddingBottom: 20 },
  journals: { flexDirection: 'row', marginTop: 15, paddingHorizontal: 15 },
  // As high as the journals, so that the links below don't move when the journals have loaded.
  place: { height: 240, justifyContent: 'center' },
  links: { gap: 10, marginTop: 15, marginHorizontal: 20 },
})
