/*
 * Loads an order by the id in the route and shows three of its fields as read-only answers of a
 * fixed form. Until the order is there, a Notice takes the place of the answers and receives the
 * rest of what useRecord returns.
 */
import { SchemaAnswers } from '@/components/Form/schema/SchemaAnswers'
import { Notice } from '@/components/Notice'
import { useRecord } from '@/hooks/useRecord'
import type { PlusScreens, ScreenProps } from '@/routes/routes'
import type { FormSchema } from '@/services/formRecord'
import { getOrderDetail, readCareOrder } from '@/services/plus/orders'
import { useDispatch } from '@/store'

/**
 * The names are the keys under which the answers are looked up, so they must match the keys of the
 * answers object below.
 */
const medicalCollectionForm: FormSchema = {
  form: [
    { name: 'pmhImageUrl', type: 'upload', label: '病史拍照' },
    { name: 'pmhAttachUrl', type: 'upload', label: '上传附件' },
    { name: 'pmhRemark', type: 'textarea', label: '备注说明' },
  ],
}

/** The medical history that the customer has sent with the order. */
export function MedicalCollection({ route }: ScreenProps<PlusScreens, 'MedicalCollection'>) {
  const { id } = route.params
  const dispatch = useDispatch()
  const { record, ...loading } = useRecord(id, () => dispatch(getOrderDetail(id)), '获取失败')
  if (!record) return <Notice {...loading} />

  // The two uploads are taken from the order as readCareOrder returns it, but the remark comes
  // straight from the record.
  const { pmhImageUrl, pmhAttachUrl } = readCareOrder(record)
  const answers = { pmhImageUrl, pmhAttachUrl, pmhRemark: record.pmhRemark }
  return <SchemaAnswers schema={medicalCollectionForm} answers={answers} />
}
