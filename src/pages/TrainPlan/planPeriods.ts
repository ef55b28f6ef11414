import type { PickerOption } from '@/components/Form/field'

const stages = (texts: string) => texts.split(' ').map((value) => ({ label: value, value }))

const YEAR = '年度护理培训'

const quarterRanges: Record<string, string> = {
  第一季度: '1月~3月',
  第二季度: '4月~6月',
  第三季度: '7月~9月',
  第四季度: '10月~12月',
}

/** The types of plans that can be part of another plan, each with the value that `getPlanInfos` expects. */
export const planKinds: { [type in string]?: 'quarter' | 'month' } = {
  季度护理培训: 'quarter',
  月度护理培训: 'month',
}

/** A plan's type with the year, quarter or month that it is for, as a tree. */
export const planTypeOptions = (year: string): PickerOption[] => [
  { label: YEAR, value: YEAR, children: stages(year) },
  {
    label: '季度护理培训',
    value: '季度护理培训',
    children: stages(Object.keys(quarterRanges).join(' ')),
  },
  {
    label: '月度护理培训',
    value: '月度护理培训',
    children: stages('一月 二月 三月 四月 五月 六月 七月 八月 九月 十月 十一月 十二月'),
  },
]

/** The type of an annual plan contains the year, so it must change with the year of the plan. */
export const followYear = (planType: string, year: string) =>
  planType.startsWith(YEAR) ? `${YEAR}/${year}` : planType

/** Converts a path through `planTypeOptions` into the fields that the server stores. */
export function toStoredPeriod(planType: string, year: string) {
  const [type = '', stage = ''] = planType.split('/')
  return type === YEAR
    ? { planType: JSON.stringify({ type }), planTime: `${year}年` }
    : {
        planType: JSON.stringify({ type, stage }),
        planTime: `${year}年${quarterRanges[stage] ?? stage}`,
      }
}

const FIRST_YEAR = 2023

export const yearsUntil = (last: number, unit: string): PickerOption[] =>
  Array.from({ length: last - FIRST_YEAR + 1 }, (_, i) => ({
    label: `${FIRST_YEAR + i}${unit}`,
    value: String(FIRST_YEAR + i),
  }))
