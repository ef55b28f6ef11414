import { useRecord } from '@/hooks/useRecord'
import { getHospitalPlanDetail } from '@/services/plan/plans'
import { useDispatch } from '@/store'

export function usePlan(id: string) {
  const dispatch = useDispatch()
  return useRecord(id, () => dispatch(getHospitalPlanDetail(id)), '培训计划加载失败')
}
