/*
 * Turns an order into ready-made navigation actions, so that components can open its pages without
 * knowing route names or which of its form ids belongs to which page.
 */
import { useNavigation } from '@/hooks/useNavigation'
import type { CareOrder } from '@/services/plus/types'

export function useOrderPages(order: CareOrder) {
  const { navigate } = useNavigation()
  // A missing field becomes an empty string, which keeps the params strings. The target screen
  // still opens and receives the empty value.
  const { id = '', orderDocNo = '', createBy = '', serverAddressId = '' } = order
  const { collectFormId = '', assessmentFromId = '', nursingRecordFromId = '' } = order
  // Shared by `assess` and `openAssessment`, so filling in and viewing refer to the same form.
  const assessment = { id, formId: assessmentFromId }
  const record = { id, formId: nursingRecordFromId }

  return {
    openOrder: () => navigate('Plus', { screen: 'OrderDetail', params: { id } }),
    openHistory: () => navigate('Plus', { screen: 'MedicalCollection', params: { id } }),
    openEarlierVisits: () =>
      navigate('Plus', { screen: 'ServiceRecord', params: { serverAddressId } }),
    openReservation: () =>
      navigate('Plus', { screen: 'ReserveDetail', params: { id, formId: collectFormId } }),
    assess: () => navigate('Plus', { screen: 'AssessmentForm', params: assessment }),
    openAssessment: () => navigate('Plus', { screen: 'AssessmentDetail', params: assessment }),
    addCost: () =>
      navigate('Plus', {
        screen: 'AddCost',
        params: { relatedOrderDocNo: orderDocNo, userId: createBy },
      }),
    fileRecord: () => navigate('Plus', { screen: 'NurseRecord', params: record }),
    // Opens the same screen as `fileRecord`; only the type `View` tells the two apart.
    openRecord: () =>
      navigate('Plus', { screen: 'NurseRecord', params: { ...record, type: 'View' } }),
    evaluate: () => navigate('Plus', { screen: 'Evaluate', params: { id } }),
  }
}
