/*
 * Holds the input fields of the four resume sections, ready for `SectionForm` to pick by type.
 * Small components cover the repeated kinds of field and build the placeholder from the label. A
 * field's `name` is the key of its value in the form, so it must match the key that `findMistakes`
 * checks, or the section would count as incomplete however it is filled in.
 */
import type { ReactNode } from 'react'
import { Cascader } from '@/components/Form/Cascader'
import { FormField } from '@/components/Form/FormField'
import { Input } from '@/components/Form/Input'
import { educationOptions } from '@/components/Form/optionTables'
import { SinglePicker } from '@/components/Form/SinglePicker'
import { TextArea } from '@/components/Form/TextArea'
import type { ResumeSection } from '@/services/recruit'
import { getYearMonthOptions } from './getYearMonthOptions'

/**
 * Replaces the default of 1988 in `getYearMonthOptions`, for older users. In 2024 the pickers
 * offer 125 years, from 2024 down to 1900.
 */
const FIRST_YEAR = 1900

const LongText = ({ name, label }: { name: string; label: string }) => (
  <FormField
    name={name}
    component={TextArea}
    label={label}
    required
    rows={5}
    maxlength={1000}
    placeholder={`请输入${label}`}
  />
)

const ShortText = ({ name, label }: { name: string; label: string }) => (
  <FormField name={name} component={Input} label={label} required placeholder={`请输入${label}`} />
)

/**
 * Schools are dated by year alone, such as "2019". Four digits still sort by time as text, which
 * the check of start and end relies on.
 */
const Year = ({ name, label }: { name: string; label: string }) => (
  <FormField
    name={name}
    component={SinglePicker}
    label={label}
    required
    dict={getYearMonthOptions(FIRST_YEAR, 'year')}
    placeholder={`请选择${label}`}
    pickerTitle={label}
  />
)

type MonthProps = { name: string; label: string; kind: 'start' | 'end' }

/**
 * `kind` matters for the options: 'end' puts "至今" before the years, while 'start' offers just
 * years with their months.
 */
const Month = ({ name, label, kind }: MonthProps) => (
  <FormField
    name={name}
    component={Cascader}
    label={label}
    required
    options={getYearMonthOptions(FIRST_YEAR, kind)}
    placeholder={`请选择${label}`}
    pickerTitle={label}
  />
)

/**
 * These elements are created once, when the module loads, and hold no values. The form around them
 * supplies those.
 */
export const sectionFields: Record<ResumeSection, ReactNode> = {
  address: <LongText name="address" label="居住地址" />,
  selfEvaluation: <LongText name="selfEvaluation" label="自我评价" />,
  educationInfo: (
    <>
      <Year name="schoolStartTime" label="在校开始时间" />
      <Year name="schoolEndTime" label="在校结束时间" />
      <FormField
        name="degree"
        component={SinglePicker}
        label="学历"
        required
        dict={educationOptions}
        placeholder="请选择学历"
      />
      <ShortText name="school" label="学校名称" />
      <ShortText name="major" label="专业名称" />
    </>
  ),
  jobInfo: (
    <>
      <Month name="unitStartTime" label="在职开始时间" kind="start" />
      <Month name="unitEndTime" label="在职结束时间" kind="end" />
      <ShortText name="unit" label="单位名称" />
      <ShortText name="occupation" label="职业名称" />
      <LongText name="jobdes" label="工作描述" />
    </>
  ),
}
