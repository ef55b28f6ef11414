import { SchemaAnswers } from '@/components/Form/schema/SchemaAnswers'
import { Notice } from '@/components/Notice'
import type { PlusScreens, ScreenProps } from '@/routes/routes'
import { readCareOrder } from '@/services/plus/orders'
import { useOrderForm } from './useOrderForm'

type AnswersProps = {
  form: PlusScreens['ReserveDetail']
  field: 'collectInfo' | 'pmhAssessmentReport'
}

function OrderAnswers({ form, field }: AnswersProps) {
  const { record, ...loading } = useOrderForm(form)
  if (!record) return <Notice {...loading} />
  return <SchemaAnswers schema={record.schema} answers={readCareOrder(record.order)[field]} />
}

/** What the customer has entered with the order. */
export const ReserveDetail = ({ route }: ScreenProps<PlusScreens, 'ReserveDetail'>) => (
  <OrderAnswers form={route.params} field="collectInfo" />
)

/** What the nurse has entered in the assessment of the patient. */
export const AssessmentDetail = ({ route }: ScreenProps<PlusScreens, 'AssessmentDetail'>) => (
  <OrderAnswers form={route.params} field="pmhAssessmentReport" />
)
