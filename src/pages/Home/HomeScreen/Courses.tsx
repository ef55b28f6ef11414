import { LinearGradient } from 'expo-linear-gradient'
import { Pressable, StyleSheet, Text, View } from 'react-native'
import { Card } from '@/components/Card'
import { GuideBanner } from '@/components/GuideBanner'
import { IconLine } from '@/components/IconLine'
import { Photo } from '@/components/Photo'
import { Price } from '@/components/Price'
import { theme } from '@/components/theme'
import { useNavigation } from '@/hooks/useNavigation'
import type { CourseListItem } from '@/services/course.types'
import { useSelector } from '@/store'
import { Section, type SectionList } from './Section'

export function Courses(list: SectionList<CourseListItem>) {
  const { navigate } = useNavigation()
  return (
    <Section
      title="在线课程"
      onMore={() => navigate('Home', { screen: 'Lesson' })}
      list={list}
      banner={<GuideBanner style={styles.banner} />}
    >
      {(courses) => (
        <View style={styles.grid}>
          {courses.map((course) => (
            <CourseCard key={course.id} {...course} />
          ))}
        </View>
      )}
    </Section>
  )
}

function CourseCard({ id, courseMainPic, courseName, author, coursePrice }: CourseListItem) {
  const { navigate } = useNavigation()
  const isVip = useSelector(({ vip }) => vip.vipInfo?.vipStatus === 'Y')
  const isFree = useSelector(({ auth }) => auth.userInfo.isHospitalAllOpen === 'Y')
  return (
    <Pressable
      role="link"
      onPress={() => navigate('Course', { screen: 'CourseDetail', params: { id } })}
      style={({ pressed }) => [styles.place, pressed && styles.pressed]}
    >
      <Card style={styles.card}>
        <Photo src={courseMainPic} icon="book" style={styles.picture} />
        {!!author && (
          <LinearGradient colors={['transparent', 'rgba(0, 0, 0, 0.8)']} style={styles.author}>
            <IconLine icon="user" text={`主讲：${author}`} color={theme.white} />
          </LinearGradient>
        )}
        <View style={styles.texts}>
          <Text numberOfLines={1} style={styles.name}>
            {courseName}
          </Text>
          <Price money={coursePrice} isVip={isVip} isFree={isFree} />
        </View>
      </Card>
    </Pressable>
  )
}

const styles = StyleSheet.create({
  banner: { marginTop: 0 },
  grid: { flexDirection: 'row', flexWrap: 'wrap', marginHorizontal: -5 },
  place: { width: '50%', padding: 5 },
  pressed: { opacity: 0.7 },
  card: { paddingHorizontal: 0, paddingVertical: 0, overflow: 'hidden' },
  picture: { width: '100%', aspectRatio: 16 / 9 },
  author: { height: 40, marginTop: -40, justifyContent: 'flex-end', padding: 6 },
  texts: { gap: 2, padding: 10 },
  name: { color: theme.black, fontSize: 13, lineHeight: 19, fontWeight: 'bold' },
})
