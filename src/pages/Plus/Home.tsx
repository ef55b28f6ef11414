/*
 * Invites a nurse to apply for certification and shows the service categories below as a grid. The
 * grid is drawn from the store, while the request made on this page provides the loading state for
 * the notice that takes its place when there are no categories. The certification status changes
 * only the look and the label of the button, which leads to the same form in either case.
 */
import { ScrollView, StyleSheet, Text, View } from 'react-native'
import { Button } from '@/components/Button'
import { Card } from '@/components/Card'
import { HomeSectionTitle } from '@/components/HomeSectionTitle'
import { Icon } from '@/components/Icon'
import { Notice } from '@/components/Notice'
import { PageHead } from '@/components/PageHead'
import { Photo } from '@/components/Photo'
import { theme } from '@/components/theme'
import { useRecord } from '@/hooks/useRecord'
import type { PlusScreens, ScreenProps } from '@/routes/routes'
import { getServiceColumnList } from '@/services/plus/certification'
import { useDispatch, useSelector } from '@/store'
import { useCertification } from './certification'

/** Presents home care to a nurse who isn't certified. */
export function Home({ navigation }: ScreenProps<PlusScreens, 'Home'>) {
  const dispatch = useDispatch()
  // An expired certification is status 'S' here. It turns the button red and changes its label.
  const hasExpired = useCertification().status === 'S'
  // Categories already in the store show at once, without waiting for the request below.
  const columns = useSelector(({ plus }) => plus.skillOptions)
  // The record is split off so that the rest can be spread into Notice. The grid doesn't read it,
  // so a failed request leaves stored categories on the page.
  const { record, ...loading } = useRecord('columns', () => dispatch(getServiceColumnList()))

  return (
    <ScrollView showsVerticalScrollIndicator={false} contentContainerStyle={styles.content}>
      <PageHead title="智慧医疗平台" text="Smart medical platform" icon="care" />
      <Card style={styles.card}>
        <Icon name="card" size={64} color={theme.primaryColor} />
        <Text style={styles.text}>完成资格认证，即可上门为患者提供护理服务</Text>
        <Button
          type="primary"
          label={hasExpired ? '资格认证已过期' : '资格认证'}
          style={[styles.button, hasExpired && styles.expired]}
          onPress={() => navigation.navigate('ApplyForm')}
        />
      </Card>
      <HomeSectionTitle label="服务类目" style={styles.title} />
      {columns.length ? (
        <View style={styles.grid}>
          {columns.map(({ value, label, icon }) => (
            <View key={value} style={styles.column}>
              <Photo src={icon} icon="care" style={styles.picture} />
              <Text numberOfLines={2} style={styles.label}>
                {label}
              </Text>
            </View>
          ))}
        </View>
      ) : (
        <Notice isSmall {...loading} />
      )}
    </ScrollView>
  )
}

/**
 * The negative margin pulls the card up over the page head. A width just below a third puts three
 * categories in a row, so seven fill rows of 3, 3 and 1. Space between columns would need a
 * smaller width, or the third would wrap, which is why the grid sets a gap for rows alone.
 */
const styles = StyleSheet.create({
  content: { paddingBottom: 20 },
  card: {
    alignItems: 'center',
    gap: 16,
    marginTop: -24,
    marginHorizontal: 20,
    paddingVertical: 28,
  },
  text: { ...theme.text.normal, color: theme.slate, textAlign: 'center' },
  button: { alignSelf: 'stretch' },
  expired: { backgroundColor: '#f56c6c' },
  title: { margin: 20 },
  grid: { flexDirection: 'row', flexWrap: 'wrap', rowGap: 20, paddingHorizontal: 20 },
  column: { width: '33.333%', alignItems: 'center', gap: 8 },
  picture: { width: 60, height: 60, borderRadius: 12 },
  label: { ...theme.text.small, color: theme.black, textAlign: 'center' },
})
