import { useNavigation } from '@/hooks/useNavigation'
import { useSubmit } from '@/hooks/useSubmit'
import {
  getMeetDynamicForm,
  getMeetRegistrationtype,
  joinMeet,
  leaveMeet,
  SIGNED_OUT,
  type TypeId,
} from '@/services/meet/registration'
import type { MeetInfo, MeetStatus } from '@/services/meet/types'
import { useDispatch, useSelector } from '@/store'
import { getJsonParse } from '@/utils/json'
import { pause } from '@/utils/pause'
import { loginPopup } from '../LoginPopup'
import { useActionSheet } from '../Modal/ActionSheet'
import { showFailure, toast } from '../Toast/toasts'
import { chosenType, typeName } from './registrationTypes'
import { canCancel, deriveMeetingStatus, isPaid } from './status'
import { useAdmission } from './useAdmission'

type Options = {
  meetInfo: MeetInfo
  loginStatus?: number
  initData: () => Promise<void>
  /** Like `initData`, but returns the meeting, and throws if it can't be loaded. */
  loadLatest: () => Promise<MeetInfo>
  liveId?: string
}

export function useRegistration({ meetInfo, loginStatus, initData, loadLatest, liveId }: Options) {
  const { id, meetType, needLogin } = meetInfo
  const dispatch = useDispatch()
  const { navigate, isFocused } = useNavigation()
  const { showActionSheet } = useActionSheet()
  const { hasProfile, isAdmitted } = useAdmission(meetInfo)
  const token = useSelector(({ auth }) => auth.token)
  const isSignedOut = loginStatus === SIGNED_OUT || !token
  const isForUsers = needLogin === 'Y'
  const label = labelOf(meetInfo, !!liveId)
  const { submit, busyWith } = useSubmit(
    (_: 'act' | 'cancel', task: () => Promise<unknown>) => task(),
    '操作失败',
  )

  async function act(onJoined?: () => void) {
    if (isForUsers && !token) return loginPopup.askForLogin()
    // The user may have registered or ordered since the button was rendered.
    const [latest, isComplete] = await Promise.all([loadLatest(), !isForUsers || hasProfile()])
    if (labelOf(latest, !!liveId) !== label) return ignoreSecondTap()
    if (!isComplete) return
    const status = deriveMeetingStatus(latest)
    if (status === 'JOIN_PAY_WAIT' || status === 'JOIN_UPLOADING') pay(latest, status)
    else await register(onJoined)
  }

  function pay({ docNo }: MeetInfo, meetingStatus: MeetStatus) {
    if (docNo) navigate('Meet', { screen: 'ConfirmOrder', params: { id: docNo, liveId } })
    else navigate('Meet', { screen: 'PayInfo', params: { id, liveId, meetingStatus } })
  }

  async function register(onJoined?: () => void) {
    const [form, types] = await Promise.all([
      dispatch(getMeetDynamicForm(id)),
      isForUsers ? dispatch(getMeetRegistrationtype(id)) : [],
    ])
    const mayJoin = await isAdmitted(form)
    // The user may have opened another meeting by now: the questions below would seem to be about that one.
    if (!isFocused()) return
    if (!mayJoin) return toast.show('医院内部会议，非该医院用户不可参加！')

    async function enter(type?: TypeId) {
      if (form.formId && !getJsonParse(form.formBody)) toast.show('报名表单配置错误')
      else if (form.formId) {
        if (type) await chosenType(id).keep(type)
        openForm()
      } else if (isForUsers) await change(joinMeet(id, type), '您已成功报名', onJoined)
      else toast.show('会议异常，请联系管理员。')
    }
    if (!types.length) return enter()
    showActionSheet({
      actions: types.map((type) => ({ ...type, name: typeName(type) })),
      onSelect: (_, type) => void submit('act', () => enter(type.id)),
    })
  }

  function openForm() {
    const cancel = canCancel(meetInfo) ? 1 : 0
    navigate('Meet', { screen: 'MeetForm', params: { id, cancel } })
  }

  async function change(
    request: ReturnType<typeof joinMeet>,
    success: string,
    onDone?: () => void,
  ) {
    const hide = toast.show('正在处理，请稍后...', { duration: 10_000 })
    try {
      await dispatch(request)
      toast.show(success)
      if (isFocused()) onDone?.()
    } catch (failure) {
      showFailure(failure, '操作失败')
    }
    hide()
    await initData()
    await ignoreSecondTap()
  }

  return {
    /** The text of the main button. Undefined if there is no such button. */
    label,
    isCancellable: canCancel(meetInfo),
    isSignedOut,
    /** Whether to show a login button, for a visitor who has to sign in first. */
    offersLogin: loginStatus === SIGNED_OUT && meetType !== '2' && needLogin !== 'N',
    /** The action that is running: "act" or "cancel". */
    underWay: busyWith?.[0],
    /** Registers the user, or leads to the payment. `onJoined` runs after a registration without a form. */
    act: (onJoined?: () => void) => void submit('act', () => act(onJoined)),
    cancel: () => void submit('cancel', () => change(leaveMeet(id), '你已取消报名')),
    update: openForm,
    signIn: loginPopup.askForLogin,
  }
}

/**
 * Keeps the buttons disabled for a moment. Another one may be in the place of the pressed button by now, and
 * would get the second tap of a double tap.
 */
const ignoreSecondTap = () => pause(1000)

export type Registration = ReturnType<typeof useRegistration>

function labelOf(meeting: MeetInfo, isWebcast: boolean): string | undefined {
  if (meeting.meetType === '2' || meeting.showJoinBtn !== 'Y') return undefined
  const status = deriveMeetingStatus(meeting)
  if (status === 'JOIN_NOT') return isWebcast ? '报名观看' : '去报名'
  if (status === 'JOIN_UPLOADING' || status === 'JOIN_PAY_WAIT') return '去付款'
  return status === 'MEETING_NOT_START' && !isPaid(meeting) ? '报名已结束' : undefined
}
