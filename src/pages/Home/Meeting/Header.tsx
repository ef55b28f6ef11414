import { MeetBanner } from '@/components/Meet/MeetBanner'
import { useRecord } from '@/hooks/useRecord'
import { getBannerList } from '@/services/meet/lists'
import { useDispatch } from '@/store'

export function Header() {
  const dispatch = useDispatch()
  const { record: banners } = useRecord('banners', () => dispatch(getBannerList()))
  return <MeetBanner list={banners?.map(({ picUrl }) => picUrl)} />
}
