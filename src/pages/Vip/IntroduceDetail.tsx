import { ScrollView, StyleSheet } from 'react-native'
import { Empty } from '@/components/Empty'
import { SafeHtml } from '@/components/SafeHtml'
import type { ScreenProps, VipScreens } from '@/routes/routes'

/** Describes the membership. The link to this page contains the text. */
export const IntroduceDetail = ({ route }: ScreenProps<VipScreens, 'IntroduceDetail'>) =>
  route.params?.content ? (
    <ScrollView contentContainerStyle={styles.content}>
      <SafeHtml html={route.params.content} />
    </ScrollView>
  ) : (
    <Empty />
  )

const styles = StyleSheet.create({ content: { padding: 20 } })
