import { useLayoutEffect } from 'react'
import { BottomBar } from '@/components/BottomBar'
import { whiteScreenOptions } from '@/components/Header/screenOptions'
import { Notice } from '@/components/Notice'
import { TextButton } from '@/components/TextButton'
import { useNavigation } from '@/hooks/useNavigation'
import { useRecord } from '@/hooks/useRecord'
import { useStableCallback } from '@/hooks/useStableCallback'
import type { HospitalScreens, ScreenProps } from '@/routes/routes'
import { getUserInfo } from '@/services/auth/account'
import { getHospitalInfo } from '@/services/hospital'
import { useDispatch, useSelector } from '@/store'
import { About } from './About'
import { HospitalApplyForm } from './HospitalApplyForm'
import { LeaveButton } from './LeaveButton'
import { membershipOf } from './membership'
import { StatusBanner } from './StatusBanner'

/** One hospital, and what the user has to do with it. */
export function Detail({ route, navigation }: ScreenProps<HospitalScreens, 'Detail'>) {
  const { hospitalAccount } = route.params
  const isRefresher = !!route.params.isRefresher
  const dispatch = useDispatch()
  const navigate = useStableCallback(useNavigation().navigate)

  // The hospital may have decided since: what she can do here follows from her record as it is now.
  const { record: isKnown, ...asking } = useRecord(
    'user',
    async () => {
      await dispatch(getUserInfo()).catch((failure) => {
        // An unfinished record comes along with the refusal, and the store has taken it.
        if (failure.code !== 1) throw failure
      })
      return true
    },
    '个人信息加载失败',
  )
  const { record: hospital, ...loading } = useRecord(
    hospitalAccount,
    () => dispatch(getHospitalInfo(hospitalAccount)),
    '获取医院信息失败',
  )
  const user = useSelector(({ auth }) => auth.userInfo)
  const membership = membershipOf(user, isRefresher)
  const isHere = !!isKnown && membership.hospital === hospitalAccount
  const isMember = isHere && membership.verifyStatus === 'Y'

  useLayoutEffect(() => {
    const openMine = () => navigate('Home', { screen: 'Mine' }, { pop: true })
    navigation.setOptions({
      // Behind a member's own hospital lies what is hers, not the list that she chose it from.
      headerLeft: (props) =>
        whiteScreenOptions.headerLeft?.({
          ...props,
          ...(isHere && props.canGoBack && { onPress: openMine }),
        }),
      headerRight: () =>
        isMember && (
          <TextButton
            type="primary"
            text="邀请用户加入"
            onPress={() => navigation.navigate('Invite')}
          />
        ),
    })
  }, [navigation, navigate, isHere, isMember])

  if (!isKnown) return <Notice {...asking} />
  if (!hospital) {
    return (
      <>
        {isHere && <StatusBanner {...membership} />}
        <Notice {...loading} gone="医院不存在" />
        {isHere && (
          <BottomBar>
            <LeaveButton isMember={isMember} isRefresher={isRefresher} />
          </BottomBar>
        )}
      </>
    )
  }
  return (
    <HospitalApplyForm account={hospitalAccount} hospital={hospital} isRefresher={isRefresher}>
      {isHere && <StatusBanner {...membership} />}
      <About hospital={hospital} />
    </HospitalApplyForm>
  )
}
