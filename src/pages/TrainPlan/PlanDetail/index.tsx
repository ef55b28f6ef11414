/*
 * Shows a plan with its goals and contents, and its completion once it is finished. Whether the
 * reader is the author and whether the plan is finished decide about the buttons: an author can
 * edit an unfinished plan and complete it, and later update the completion. The edit button sits
 * in the header, or in the bottom bar inside a mini program. Both buttons pass just the plan's id
 * on to the next page.
 */
import { useLayoutEffect } from 'react'
import { ScrollView, StyleSheet, View } from 'react-native'
import { BottomBar } from '@/components/BottomBar'
import { BottomNotice } from '@/components/BottomNotice'
import { Button } from '@/components/Button'
import { IconButton } from '@/components/IconButton'
import { Notice } from '@/components/Notice'
import { TextButton } from '@/components/TextButton'
import { theme } from '@/components/theme'
import { useKnownUser } from '@/hooks/useKnownUser'
import { isWeapp } from '@/platform/browser'
import type { ScreenProps, TrainPlanScreens } from '@/routes/routes'
import { isAuthorOf } from '@/services/plan/plans'
import { useSelector } from '@/store'
import { usePlan } from '../usePlan'
import { Completion } from './Completion'
import { PlanHeader } from './PlanHeader'
import { PlanSection } from './PlanSection'

/** A training plan. Only its author sees the buttons that change or complete it. */
export function PlanDetail({ route, navigation }: ScreenProps<TrainPlanScreens, 'PlanDetail'>) {
  const { id } = route.params
  const user = useSelector(({ auth }) => auth.userInfo)
  const { record: plan, ...loading } = usePlan(id)
  // False while the plan is loading, so no button appears too early.
  const isOwn = !!plan && isAuthorOf(plan, user)
  const isDone = plan?.isFinish === 'Y'
  // A finished plan can't be edited any more, but its author can still change the completion.
  const mayEdit = isOwn && !isDone

  // Must stay above the early return, as hooks have to run in the same order at each render. While
  // the plan loads, `mayEdit` is false and the header has no button; the effect runs again when
  // that changes. A layout effect sets the header before the screen is painted.
  useLayoutEffect(() => {
    navigation.setOptions({
      // In a mini program, WeChat shows its own buttons here.
      headerRight: () =>
        mayEdit &&
        !isWeapp() && (
          <TextButton
            type="primary"
            text="编辑"
            onPress={() => navigation.navigate('AddPlan', { id })}
          />
        ),
    })
  }, [navigation, id, mayEdit])

  if (!plan) return <Notice {...loading} gone="培训计划不存在" />
  return (
    <>
      <ScrollView contentContainerStyle={styles.content}>
        <PlanHeader plan={plan} />
        <View style={styles.sections}>
          <PlanSection name="培训目标" content={plan.planTarget} />
          <PlanSection name="培训重点" content={plan.planMainInfo} />
          <PlanSection name="培训要求" content={plan.planRequest} />
          <PlanSection name="培训内容" content={plan.planInfo} />
        </View>
        {isDone && (
          <View style={styles.sections}>
            <Completion {...plan} />
          </View>
        )}
      </ScrollView>
      {isOwn ? (
        <BottomBar>
          {mayEdit && isWeapp() && (
            <IconButton
              icon="edit"
              label="编辑"
              color={theme.slate}
              onPress={() => navigation.navigate('AddPlan', { id })}
            />
          )}
          <Button
            type={isDone ? 'default' : 'primary'}
            label={isDone ? '更新培训信息' : '完成培训'}
            style={styles.button}
            onPress={() => navigation.navigate('CompletePlan', { id })}
          />
        </BottomBar>
      ) : (
        <UnknownReader />
      )}
    </>
  )
}

/** Until the user's own record has arrived, she may be the author, whose buttons belong here. */
function UnknownReader() {
  // Shown to whoever doesn't count as the author so far. Once the user is known, a reader who
  // isn't the author sees no bar at all, while for the author `isOwn` brings the buttons.
  const { isKnown, ...loading } = useKnownUser()
  return isKnown ? null : <BottomNotice {...loading} />
}

const styles = StyleSheet.create({
  content: { gap: 10, paddingBottom: 20 },
  sections: { gap: 16, padding: 20, backgroundColor: theme.white },
  button: { flex: 1 },
})
