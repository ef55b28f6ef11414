import { useLayoutEffect } from 'react'
import { BottomBar } from '@/components/BottomBar'
import { whiteScreenOptions } from '@/components/Header/screenOptions'
import { Notice } from '@/components/Notice'
import { TextButton } from '@/components/TextButton'
import { useNavigation } from '@/hooks/useNavigation'
import { useOwnRecord } from '@/hooks/useOwnRecord'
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

/** A hospital, with the form to apply to it and the button to leave it. */
export function Detail({ route, navigation }: ScreenProps<HospitalScreens, 'Detail'>) {
  const { hospitalAccount } = route.params
  const isRefresher = !!route.params.isRefresher
  const dispatch = useDispatch()
  const { userInfo: user, isUserKnown } = useSelector(({ auth }) => auth)
  const navigate = useStableCallback(useNavigation().navigate)

  // The hospital may have decided about an application meanwhile, so the user's record is loaded again.
  const { record: isUserLoaded, ...userLoading } = useOwnRecord('user', async () => {
    await dispatch(getUserInfo()).catch((failure) => {
      // Code 1: the profile is incomplete, perhaps even empty. The user can apply all the same.
      if (failure.code !== 1) throw failure
    })
    return true
  })
  const { record: hospital, ...loading } = useRecord(hospitalAccount, () =>
    dispatch(getHospitalInfo(hospitalAccount)),
  )
  const membership = membershipOf(user, isRefresher)
  const hasApplied = membership.hospital === hospitalAccount
  const isMember = hasApplied && membership.verifyStatus === 'Y'

  useLayoutEffect(() => {
    const openMine = () => navigate('Home', { screen: 'Mine' }, { pop: true })
    navigation.setOptions({
      // Once the user has applied, the back button opens the tab "我的", not the list of hospitals.
      headerLeft: (props) =>
        whiteScreenOptions.headerLeft?.({
          ...props,
          ...(hasApplied && props.canGoBack && { onPress: openMine }),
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
  }, [navigation, navigate, hasApplied, isMember])

  // Nobody may apply to her own hospital a second time because her record is missing.
  if (!isUserKnown || !(user.userId || isUserLoaded)) {
    return <Notice {...userLoading} isLoading={userLoading.isLoading || !userLoading.failure} />
  }
  if (!hospital) {
    return (
      <>
        {hasApplied && <StatusBanner {...membership} />}
        <Notice {...loading} gone="医院不存在" />
        {hasApplied && (
          <BottomBar>
            <LeaveButton isMember={isMember} isRefresher={isRefresher} />
          </BottomBar>
        )}
      </>
    )
  }
  return (
    <HospitalApplyForm account={hospitalAccount} hospital={hospital} isRefresher={isRefresher}>
      {hasApplied && <StatusBanner {...membership} />}
      <About hospital={hospital} />
    </HospitalApplyForm>
  )
}
