import { useField, useForm } from 'react-final-form'
import { Cascader } from '@/components/Form/Cascader'
import { FormField } from '@/components/Form/FormField'
import { Input } from '@/components/Form/Input'
import { SinglePicker } from '@/components/Form/SinglePicker'
import { TextArea } from '@/components/Form/TextArea'
import { useRecord } from '@/hooks/useRecord'
import { getPlanInfos } from '@/services/plan/plans'
import { useDispatch } from '@/store'
import { followYear, planKinds, planTypeOptions, yearsUntil } from '../planPeriods'
import { RangeRadioGroup } from './RangeRadioGroup'

const useValue = (name: string): string =>
  useField(name, { subscription: { value: true } }).input.value

export function PlanFields() {
  const dispatch = useDispatch()
  const form = useForm()
  const planYear = useValue('planYear')
  const planType = useValue('planType')

  const kind = planKinds[planType.split('/')[0] ?? '']
  const {
    record: parents,
    failure,
    find,
  } = useRecord(kind, async () => (kind ? dispatch(getPlanInfos(kind)) : []), '父级培训加载失败')

  return (
    <>
      <FormField
        name="planYear"
        component={SinglePicker}
        label="培训年度"
        required
        placeholder="请选择年度"
        dict={yearsUntil(2042, '年')}
        onChange={(year) => form.change('planType', followYear(planType, String(year)))}
      />
      <FormField
        name="planName"
        component={Input}
        label="培训名称"
        required
        placeholder="请输入培训名称"
      />
      <FormField
        name="planType"
        component={Cascader}
        label="培训类型"
        required
        placeholder="请选择培训类型"
        options={planTypeOptions(planYear)}
        onChange={() => form.change('fid', '')}
      />
      {(!!parents?.length || (failure && !parents)) && (
        <FormField
          name="fid"
          component={SinglePicker}
          label="父级培训"
          placeholder="请选择培训父级培训"
          dict={parents}
          beforeOpen={find}
        />
      )}
      <FormField name="planRange" component={RangeRadioGroup} label="培训范围" required />
      {TEXTS.map(({ label, placeholder, ...field }) => (
        <FormField
          key={field.name}
          {...field}
          component={TextArea}
          label={label}
          placeholder={placeholder ?? `请输入${label}`}
          rows={5}
          maxlength={1000}
        />
      ))}
    </>
  )
}

const TEXTS: { name: string; label: string; required?: boolean; placeholder?: string }[] = [
  { name: 'planTarget', label: '培训目标', required: true },
  { name: 'planMainInfo', label: '培训重点', required: true },
  { name: 'planRequest', label: '培训要求', required: true },
  { name: 'planInfo', label: '培训内容', required: true },
  { name: 'remark', label: '培训备注', placeholder: '请输入内容' },
]
