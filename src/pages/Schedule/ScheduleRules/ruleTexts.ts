/*
 * Turns the data of a scheduling rule into one line of Chinese text. `ruleText` looks up the
 * formatter for the rule's code, and the mapped type ensures that each code has one that takes its
 * data.
 */
import { type RuleData, ruleData, type ScheduleRule } from '@/services/schedule/department'

/**
 * Two users A and B with the count word "人" give "（2人）A，B". `name` wins over `userName` if both
 * are present.
 */
const listed = (count: string, names: { name?: string; userName?: string }[]) =>
  `（${names.length}${count}）${names.map(({ name, userName }) => name ?? userName).join('，')}`

const texts: { [Code in keyof RuleData]: (data: RuleData[Code]) => string } = {
  NOT_JOIN_USER_LIST: (users) => listed('人', users),
  CYCLE: (shifts) => listed('', shifts),
  TYPE_NUM_MIN: (days) =>
    days
      .map((limits, day) => {
        // The outer index is the weekday, with 0 for Sunday. A limit named A with a minimum of 2
        // at index 1 gives "一：A（2）".
        const shifts = limits.map(({ name, min }) => `${name}（${min}）`)
        return `${'日一二三四五六'.charAt(day)}：${shifts.join('，')}`
      })
      .join('，'),
}

/** A rule in words. Undefined if it isn't set. */
export const ruleText = <Code extends keyof RuleData>(rules: ScheduleRule[], code: Code) =>
  rules.some(({ ruleCode }) => ruleCode === code) ? texts[code](ruleData(rules, code)) : undefined
