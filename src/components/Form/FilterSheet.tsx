/*
 * Lays a filter form over the right part of the screen, beside a strip 55 wide that closes it when
 * pressed. The form starts from `initialValues`, collects the changes of the fields passed as
 * children, and hands them to `onSubmit` when the user confirms. Swiping, the strip and the cancel
 * button go back without submitting, so the changes are dropped.
 */
import type { ReactNode } from 'react'
import { ScrollView, StyleSheet, View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { useNavigation } from '@/hooks/useNavigation'
import { Button } from '../Button'
import { useDarkStatusBar } from '../Header/statusBar'
import { SubmitBar } from '../SubmitBar'
import { Touch } from '../Touch'
import { theme } from '../theme'
import { Form } from './Form'
import { useSwipeRight } from './useSwipeRight'

type FilterSheetProps<Filter> = {
  initialValues: Filter
  /** The filter that shows everything, for a reset button. Without it, there is a cancel button. */
  all?: Filter
  /**
   * Has to leave the screen itself if it should close, because this component goes back only when
   * the user dismisses it.
   */
  onSubmit: (filter: Filter) => void
  children: ReactNode
}

/** A screen with the filters for the list on the previous screen. Its route needs `sideSheetOptions`. */
export function FilterSheet<Filter extends object>({
  initialValues,
  all,
  onSubmit,
  children,
}: FilterSheetProps<Filter>) {
  const { goBack } = useNavigation()
  // The inset pads the scrolled content, not the page, so the white sheet still reaches the top
  // edge.
  const { top } = useSafeAreaInsets()
  const swipe = useSwipeRight(goBack)
  useDarkStatusBar()

  // Resetting puts `all` into the form but neither submits nor closes: the list gets that filter
  // only after the user confirms.
  return (
    <View style={styles.page} {...swipe}>
      <Touch aria-label="关闭" style={styles.backdrop} onPress={goBack} />
      <Form<Filter> initialValues={initialValues} onSubmit={onSubmit}>
        {({ form, submit }) => (
          <View style={styles.sheet}>
            <ScrollView contentContainerStyle={[styles.fields, { paddingTop: top }]}>
              {children}
            </ScrollView>
            <SubmitBar label="确定" submit={submit}>
              {all ? (
                <Button label="重置" style={styles.button} onPress={() => form.reset(all)} />
              ) : (
                <Button label="取消" style={styles.button} onPress={goBack} />
              )}
            </SubmitBar>
          </View>
        )}
      </Form>
    </View>
  )
}

const styles = StyleSheet.create({
  page: { flex: 1, flexDirection: 'row' },
  backdrop: { width: 55 },
  sheet: { flex: 1, backgroundColor: theme.white },
  fields: { paddingHorizontal: 20, paddingBottom: 20 },
  button: { flex: 1 },
})
