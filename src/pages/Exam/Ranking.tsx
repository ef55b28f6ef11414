/*
 * Shows the score ranking of a battle room. The first three entries of the loaded list stand on a
 * podium, and the others follow as rows in a card. If an entry has the user's rank, a bar below
 * the scrolling part repeats it with her own photo.
 */
import { ScrollView, StyleSheet, Text, View } from 'react-native'
import { Card } from '@/components/Card'
import { Icon } from '@/components/Icon'
import { Notice } from '@/components/Notice'
import { theme } from '@/components/theme'
import { useRecord } from '@/hooks/useRecord'
import type { ExamScreens, ScreenProps } from '@/routes/routes'
import { type BattleRankEntry, getBattleRanking } from '@/services/battleRoom'
import { useDispatch, useSelector } from '@/store'
import { MemberPhoto } from './components/MemberPhoto'

export function Ranking({ route }: ScreenProps<ExamScreens, 'Ranking'>) {
  const { roomId } = route.params
  const dispatch = useDispatch()
  const { headimgurl, userName } = useSelector(({ auth }) => auth.userInfo)
  const { record, ...loading } = useRecord(
    roomId,
    () => dispatch(getBattleRanking(roomId)),
    '排行榜加载失败',
  )
  if (!record) return <Notice {...loading} />

  // A missing list counts as an empty one: the podium then shows only its text, and both the card
  // with the rows and the user's own bar are left out.
  const { rankingList = [], myRank } = record
  // Goes by the order of the list and not by `rank`, so the entries must arrive sorted. With two
  // entries `third` is undefined and `others` is empty.
  const [first, second, third, ...others] = rankingList
  // All members with this rank have the same score. The entry may be a colleague's, so its photo is replaced.
  const ownEntry = rankingList.find(({ rank }) => rank === myRank)
  return (
    <View style={styles.page}>
      <ScrollView contentContainerStyle={styles.content}>
        <Text role="heading" style={styles.title}>
          答题积分排行榜
        </Text>
        <Card style={styles.podium}>
          {second && <Place entry={second} medal="#A9B7C9" />}
          {first ? (
            <Place entry={first} medal="#F5B301" isFirst />
          ) : (
            <Text style={styles.text}>暂无排名</Text>
          )}
          {third && <Place entry={third} medal="#CD7F32" />}
        </Card>
        {others.length > 0 && (
          <Card>
            {others.map((entry, place) => (
              // biome-ignore lint/suspicious/noArrayIndexKey: members have no ids, and may share a rank
              <Row key={place} entry={entry} name={entry.userName || '匿名'} />
            ))}
          </Card>
        )}
      </ScrollView>
      {ownEntry && (
        <View style={styles.own}>
          <Row entry={{ ...ownEntry, headimgurl, userName }} name="我的排名" />
        </View>
      )}
    </View>
  )
}

/**
 * A score that is undefined counts as 0, and fractions are rounded: 86.5 becomes 87.
 */
const points = ({ finalScore = 0 }: BattleRankEntry) => `${Math.round(finalScore)}积分`

type PlaceProps = { entry: BattleRankEntry; medal: string; isFirst?: boolean }

/**
 * The podium draws the second, the first and the third place from left to right, which puts the
 * winner in the middle. Her photo is larger, 72 against 60, and as the places are aligned at the
 * bottom, she also stands higher.
 */
const Place = ({ entry, medal, isFirst }: PlaceProps) => (
  <View style={styles.place}>
    <View>
      <MemberPhoto member={entry} size={isFirst ? 72 : 60} />
      <View style={styles.medal}>
        <Icon name="crown" size={24} color={medal} />
      </View>
    </View>
    <Text numberOfLines={1} style={styles.name}>
      {entry.userName || '匿名'}
    </Text>
    <Text style={styles.points}>{points(entry)}</Text>
  </View>
)

/**
 * `name` is separate from the entry because the user's own bar shows a label in its place, while
 * `MemberPhoto` still gets the entry with the real name. Ranks have at least two digits, so 4
 * becomes '04' and 12 stays as it is.
 */
const Row = ({ entry, name }: { entry: BattleRankEntry; name: string }) => (
  <View style={styles.row}>
    <Text style={styles.rank}>{String(entry.rank).padStart(2, '0')}</Text>
    <MemberPhoto member={entry} size={36} />
    <Text numberOfLines={1} style={[styles.name, styles.wide]}>
      {name}
    </Text>
    <Text style={styles.points}>{points(entry)}</Text>
  </View>
)

/**
 * `wide` gives the name all the space between the photo and the points. Its `minWidth: 0` lets it
 * become narrower than its text, so that a long name is cut off and doesn't push the points out of
 * the row.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: '#00C8C8' },
  content: { gap: 16, padding: 20 },
  title: { ...theme.text.huge, color: theme.white, fontWeight: 'bold', textAlign: 'center' },
  podium: { flexDirection: 'row', alignItems: 'flex-end', justifyContent: 'center', gap: 12 },
  place: { flex: 1, maxWidth: 110, alignItems: 'center', gap: 4 },
  medal: { position: 'absolute', top: -10, left: -8 },
  row: { minHeight: 52, flexDirection: 'row', alignItems: 'center', gap: 12 },
  rank: { ...theme.text.large, color: theme.slate, fontWeight: 'bold' },
  name: { ...theme.text.normal, color: theme.black },
  wide: { flex: 1, minWidth: 0 },
  points: { ...theme.text.normal, color: theme.primaryColor, fontWeight: 'bold' },
  text: { ...theme.text.normal, color: theme.slate },
  own: { paddingHorizontal: 40, backgroundColor: theme.white },
})
