import { FieldBlock } from '@/components/Form/FieldBlock'
import type { FormFieldProps } from '@/components/Form/field'
import { TagSelect } from '@/components/Form/TagSelect'
import { Notice } from '@/components/Notice'
import { useRecord } from '@/hooks/useRecord'
import { getServiceColumnList } from '@/services/plus/certification'
import { useDispatch, useSelector } from '@/store'

/** Chooses the skills of a nurse from the services that the platform offers. */
export function SkillSelect(props: FormFieldProps<(string | number)[]>) {
  const dispatch = useDispatch()
  const options = useSelector(({ plus }) => plus.skillOptions)
  const { record, ...loading } = useRecord('columns', () => dispatch(getServiceColumnList()))
  if (options.length || record) return <TagSelect options={options} {...props} />
  return (
    <FieldBlock {...props}>
      <Notice isSmall {...loading} />
    </FieldBlock>
  )
}
