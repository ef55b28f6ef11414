import { ScrollView, StyleSheet, View } from 'react-native'
import { Section } from '@/components/Section'
import { useRecord } from '@/hooks/useRecord'
import type { RecruitScreens, ScreenProps } from '@/routes/routes'
import { getPositionList } from '@/services/recruit'
import { useDispatch } from '@/store'
import { PositionCard } from '../PositionCard'
import { Header } from './Header'

const SHOWN = 5
const LATEST = { pageSize: 10, pageIndex: 1, type: 'record' }

/** The user's latest applications, with links to her resume and her other lists of positions. */
export function PersonInfo({ navigation }: ScreenProps<RecruitScreens, 'PersonInfo'>) {
  const dispatch = useDispatch()
  const applications = useRecord('applications', () => dispatch(getPositionList(LATEST)))

  return (
    <ScrollView showsVerticalScrollIndicator={false}>
      <Header />
      <Section
        title="我的投递"
        list={applications}
        onMore={() => navigation.navigate('RecentView', { type: 'record' })}
      >
        {(positions) => (
          <View style={styles.list}>
            {positions.slice(0, SHOWN).map((position) => (
              <PositionCard key={position.id} position={position} />
            ))}
          </View>
        )}
      </Section>
    </ScrollView>
  )
}

const styles = StyleSheet.create({
  // Removes the space around the list, because each card has its own.
  list: { marginTop: -10, marginHorizontal: -20, paddingBottom: 20 },
})
