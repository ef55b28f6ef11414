import { LinearGradient } from 'expo-linear-gradient'
import { StyleSheet, Text, View } from 'react-native'
import { Card } from '@/components/Card'
import { IconLine } from '@/components/IconLine'
import { Photo } from '@/components/Photo'
import { Price } from '@/components/Price'
import { Tag } from '@/components/Tag'
import { Touch } from '@/components/Touch'
import { theme } from '@/components/theme'
import { useNavigation } from '@/hooks/useNavigation'
import type { CourseListItem } from '@/services/course/types'
import { useSelector } from '@/store'

type CourseCardProps = {
  course: CourseListItem
  /** Remarks of the user's hospital. Only shown if it gives its members access to all courses. */
  tags?: { label: string }[]
}

/** Half as wide as its list, so that two cards fit in a row. */
export function CourseCard({ course, tags = [] }: CourseCardProps) {
  const { id, courseMainPic, courseName, author, coursePrice } = course
  const { navigate } = useNavigation()
  const isVip = useSelector(({ vip }) => vip.vipInfo?.vipStatus === 'Y')
  const isFree = useSelector(({ auth }) => auth.userInfo.isHospitalAllOpen === 'Y')
  /**
   * What the course costs her depends on her membership and on her hospital. If the server refuses to tell them, for
   * example because her login has expired, she sees the price for everybody.
   */
  const isPriceKnown = useSelector(({ auth, vip }) => {
    const hasAnswer = auth.isUserKnown || auth.isUserLost === false
    return !auth.token || (hasAnswer && !!vip.vipInfo)
  })
  return (
    <Touch
      role="link"
      onPress={() => navigate('Course', { screen: 'CourseDetail', params: { id } })}
      style={styles.place}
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
          <View style={styles.price}>
            {isPriceKnown ? (
              <Price money={coursePrice} isVip={isVip} isFree={isFree} />
            ) : (
              <Text style={styles.unknown}>--</Text>
            )}
            {isFree && tags.map(({ label }) => <Tag key={label} type="warn" text={label} />)}
          </View>
        </View>
      </Card>
    </Touch>
  )
}

const styles = StyleSheet.create({
  place: { width: '50%', padding: 5 },
  card: { paddingHorizontal: 0, paddingVertical: 0, overflow: 'hidden' },
  picture: { width: '100%', aspectRatio: 16 / 9 },
  author: { height: 40, marginTop: -40, justifyContent: 'flex-end', padding: 6 },
  texts: { gap: 2, padding: 10 },
  name: { ...theme.text.normal, color: theme.black, fontWeight: 'bold' },
  unknown: { ...theme.text.normal, color: theme.slate },
  price: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 4 },
})
