/*
 * Lists training plans, filtered by year, department and status, and leads to a plan's details or
 * to a new plan. The outer component waits until the user's management role is known, since it
 * determines the highest department that she can choose. The inner one holds the filters and
 * passes them to the paged list as one query.
 */
import dayjs from 'dayjs'
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { Message, Notice, SignInNotice } from '@/components/Notice'
import { PagedList } from '@/components/PagedList'
import { SubmitBar } from '@/components/SubmitBar'
import { Tabs } from '@/components/Tabs'
import { theme } from '@/components/theme'
import { useKnownUser } from '@/hooks/useKnownUser'
import { useManager } from '@/hooks/useManager'
import { usePagedList } from '@/hooks/usePagedList'
import { useTab } from '@/hooks/useTab'
import type { ScreenProps, TrainPlanScreens } from '@/routes/routes'
import { getHospitalPlanList } from '@/services/plan/plans'
import { useDispatch, useSelector } from '@/store'
import { DepartmentMenu } from './DepartmentMenu'
import { type Department, rootOf } from './department'
import { PlanCard } from './PlanCard'
import { YearMenu } from './YearMenu'

/** The training plans of the whole hospital, or of the user's department. */
export function PlanList({ navigation }: ScreenProps<TrainPlanScreens, 'PlanList'>) {
  // A token without a `userId` means that she is signed in but her record hasn't arrived. The
  // notice below then tells of loading the user; after that, of loading the role.
  const { token, userInfo: user } = useSelector(({ auth }) => auth)
  const { record: manager, ...loading } = useManager('管理权限查询失败')
  const userLoading = useKnownUser()
  const join = () => navigation.navigate('Hospital', { screen: 'List' })

  // Stands below the hooks, which must run at each render.
  if (!token) return <SignInNotice />
  return (
    <>
      {manager ? (
        <Plans
          key={user.userId}
          root={rootOf(manager, user)}
          hospitalId={user.hospitalId ?? ''}
          onOpen={(id) => navigation.navigate('PlanDetail', { id })}
        />
      ) : (
        <View style={styles.place}>
          {user.userId && !user.hospitalId ? (
            <Message
              text="加入医院后可以查看培训计划"
              button={{ label: '选择医院', onPress: join }}
            />
          ) : (
            <Notice {...(user.userId ? loading : userLoading)} />
          )}
        </View>
      )}
      <SubmitBar label="新增" submit={() => navigation.navigate('AddPlan')} />
    </>
  )
}

/**
 * `Plans` is keyed by the user's id, so another user starts with fresh filters.
 */
type PlansProps = { root: Department; hospitalId: string; onOpen: (id: string) => void }

function Plans({ root, hospitalId, onOpen }: PlansProps) {
  const dispatch = useDispatch()
  // The function runs at the first render only, so a year that the user picks isn't reset.
  const [planYear, setYear] = useState(() => String(dayjs().year()))
  const [isFinish, setFinish] = useTab(planStatusTabs, '')
  // Undefined until she chooses a department. Keeping the default out of the state lets it follow
  // `root`.
  const [chosen, setTrail] = useState<Department[]>()
  // If the user's role has changed, an earlier choice may begin with a department that isn't open to her now.
  const trail = chosen?.[0]?.value === root.value ? chosen : [root]
  // With the root 0 (全院), a stored trail of 3, 31 begins with 3 and is replaced by the root alone.
  // The value 0 then becomes an empty string, so the whole hospital is sent as no department; the
  // trail 0, 3 sends 3.
  const roleDepartment = trail.at(-1)?.value || ''

  // The filters are given apart from the function, which receives them in `query` along with the
  // page.
  const list = usePagedList(
    { hospitalId, isFinish, planYear, roleDepartment },
    (query) => dispatch(getHospitalPlanList(query)),
    { isVolatile: true },
  )

  return (
    <>
      <View style={styles.menus}>
        <YearMenu year={planYear} onChange={setYear} />
        <DepartmentMenu trail={trail} onChange={setTrail} />
      </View>
      <View style={styles.tabs}>
        <Tabs tabs={planStatusTabs} currentTab={isFinish} changeTab={setFinish} />
      </View>
      <PagedList
        list={list}
        renderRow={(plan) => <PlanCard plan={plan} onPress={() => onOpen(plan.id)} />}
      />
    </>
  )
}

/**
 * The values go into the query as `isFinish`. The empty one stands for plans of either status and
 * is the tab shown at first.
 */
const planStatusTabs = [
  { label: '全部', value: '' },
  { label: '已完成', value: 'Y' },
  { label: '未完成', value: 'N' },
]

const styles = StyleSheet.create({
  place: { flex: 1 },
  menus: { flexDirection: 'row', backgroundColor: theme.white },
  tabs: { paddingHorizontal: 20 },
})
