/*
 * Loads what an application for a rotation needs and shows the form for it. `Apply` waits until
 * the user is known, because `Stages` reads her id and hospital from the store. The rotation, its
 * taken places and the departments are then joined by `readStages` into the stages of the form.
 */
import { Notice } from '@/components/Notice'
import { useKnownUser } from '@/hooks/useKnownUser'
import { useRecord } from '@/hooks/useRecord'
import type { RotationScreens, ScreenProps } from '@/routes/routes'
import { getUserInfo } from '@/services/auth/account'
import { queryDepartment, queryDetail, queryList } from '@/services/rotation'
import { useDispatch, useSelector } from '@/store'
import { StageForm } from './StageForm'
import { readStages } from './stages'

export function Apply({ route }: ScreenProps<RotationScreens, 'Apply'>) {
  const { isKnown, ...loading } = useKnownUser()
  return isKnown ? <Stages {...route.params} /> : <Notice {...loading} />
}

function Stages({ rotationalId }: RotationScreens['Apply']) {
  const dispatch = useDispatch()
  const { userId, hospital } = useSelector(({ auth }) => auth.userInfo)
  // If the taken places fail to load, nothing is shown: a full department would seem to have places left.
  const { record: stages, ...loading } = useRecord(
    rotationalId,
    async () => {
      // If the profile is incomplete, the server says so.
      if (!userId) await dispatch(getUserInfo())
      // The three requests run side by side, and one failure rejects them together. Without a
      // hospital there are no departments to ask for, so an empty list takes their place.
      const [rotation, taken, departments] = await Promise.all([
        dispatch(queryDetail(rotationalId)),
        dispatch(queryList({ part: rotationalId })),
        hospital ? dispatch(queryDepartment(hospital)) : [],
      ])
      return readStages(rotation, taken, departments)
    },
    '轮岗信息加载失败',
  )
  // An empty list means that the rotation was loaded but offers no stage; undefined means that
  // there is no record to show. The two get different texts.
  if (!stages?.length) {
    return <Notice {...loading} gone={stages ? '轮岗暂无可选阶段' : '轮岗不存在'} />
  }
  // The key gives another rotation a new form, so choices made for one don't carry over to the
  // next.
  return <StageForm key={rotationalId} stages={stages} onFailure={loading.reload} />
}
