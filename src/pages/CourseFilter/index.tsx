import { type RouteProp, useRoute } from '@react-navigation/native'
import { ScrollView, StyleSheet, View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { BottomBar } from '@/components/BottomBar'
import { Button } from '@/components/Button'
import { Form } from '@/components/Form/Form'
import { useDarkStatusBar } from '@/components/Header/statusBar'
import { Touch } from '@/components/Touch'
import { theme } from '@/components/theme'
import { useNavigation } from '@/hooks/useNavigation'
import type { LessonFilter, RootScreens } from '@/navigation/routes'
import { allCourses } from '@/services/course'
import { Fields } from './Fields'
import { useSwipeRight } from './useSwipeRight'

/** Lies over the catalogue, and hands it what was chosen. */
export default function CourseFilter() {
  const { params } = useRoute<RouteProp<RootScreens, 'CourseFilter'>>()
  const { navigate, goBack } = useNavigation()
  const { top } = useSafeAreaInsets()
  const swipe = useSwipeRight(goBack)
  useDarkStatusBar()

  function apply(chosen: LessonFilter) {
    const filter = { ...chosen, isAsc: chosen.orderBy === 'outTime' ? 1 : 0 }
    navigate('Home', { screen: 'Lesson', params: { filter } }, { pop: true })
  }

  return (
    <View style={styles.page} {...swipe}>
      <Touch aria-label="关闭" style={styles.beside} onPress={goBack} />
      <Form<LessonFilter> initialValues={{ ...allCourses, ...params }} onSubmit={apply}>
        {({ form, submit }) => (
          <View style={styles.sheet}>
            <ScrollView contentContainerStyle={[styles.fields, { paddingTop: top }]}>
              <Fields />
            </ScrollView>
            <BottomBar>
              <Button label="重置" style={styles.button} onPress={() => form.reset(allCourses)} />
              <Button type="primary" label="确定" style={styles.button} onPress={submit} />
            </BottomBar>
          </View>
        )}
      </Form>
    </View>
  )
}

const styles = StyleSheet.create({
  page: { flex: 1, flexDirection: 'row' },
  beside: { width: 55 },
  sheet: { flex: 1, backgroundColor: theme.white },
  fields: { paddingHorizontal: 20, paddingBottom: 20 },
  button: { flex: 1 },
})
