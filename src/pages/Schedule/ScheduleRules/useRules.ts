/*
 * Loads the department's scheduling rules and offers a way to store one of them. Hospital and
 * branch of the signed-in user identify the department in both requests. After `save`, the rules
 * are reloaded, so screens show what the server holds.
 */
import { showFailure } from '@/components/Toast/toasts'
import { useRecord } from '@/hooks/useRecord'
import {
  getScheduleRuleList,
  type RuleData,
  updateScheduleRuleList,
} from '@/services/schedule/department'
import { useDispatch, useSelector } from '@/store'

const NAMES = {
  NOT_JOIN_USER_LIST: { name: '不参与自动排班的用户列表', failure: '不参与自动排班用户设置失败' },
  CYCLE: { name: '轮班规则', failure: '轮班规则设置失败' },
}

export function useRules() {
  const dispatch = useDispatch()
  const { hospital, branch } = useSelector(({ auth }) => auth.userInfo)
  const department = { branch, hospital }
  const { record: rules, ...loading } = useRecord(
    'rules',
    () => dispatch(getScheduleRuleList(department)),
    '排班规则加载失败',
  )

  /** Replaces the rule that the server has, or adds it. */
  async function save<Code extends keyof typeof NAMES>(ruleCode: Code, data: RuleData[Code]) {
    const { name, failure } = NAMES[ruleCode]
    // An existing rule keeps its id and name. Without one, `id` is undefined and the name comes
    // from `NAMES`.
    const stored = rules?.find((rule) => rule.ruleCode === ruleCode)
    const rule = { ...department, id: stored?.id, ruleName: stored?.ruleName ?? name, ruleCode }
    try {
      await dispatch(updateScheduleRuleList({ ...rule, data: JSON.stringify(data) }))
    } catch (reason) {
      // The error ends here, so the promise from `save` resolves even after a failure.
      showFailure(reason, failure)
    }
    // Runs after success and failure alike, without being awaited.
    loading.reload()
  }
  return { rules, save, department, ...loading }
}
