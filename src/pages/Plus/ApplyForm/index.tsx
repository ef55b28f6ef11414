import { StyleSheet } from 'react-native'
import { isUnanswered } from '@/api/failure'
import { Button } from '@/components/Button'
import { Form } from '@/components/Form/Form'
import { FormPage } from '@/components/Form/schema/FormPage'
import { useDraftForm } from '@/components/Form/useDraftForm'
import { useDialog } from '@/components/Modal/dialog'
import { SubmitBar } from '@/components/SubmitBar'
import { useNavigation } from '@/hooks/useNavigation'
import { urlQuery } from '@/platform/webPage'
import type { PlusScreens, ScreenProps } from '@/routes/routes'
import { getBranchList } from '@/services/hospital'
import {
  certification,
  getNurseCertificationInfo,
  nurseUpdate,
  updateNurseInfo,
} from '@/services/plus/certification'
import { useDispatch, useSelector } from '@/store'
import { type ApplyFormValues, branchOf, findMistakes, recordOf, valuesOf } from './applyFormValues'
import { Fields } from './Fields'

/** A nurse applies for the certification here. Once certified, she changes her data here. */
export function ApplyForm({ route, navigation }: ScreenProps<PlusScreens, 'ApplyForm'>) {
  const dispatch = useDispatch()
  const { goBack } = useNavigation()
  const { showConfirm } = useDialog()
  const info = useSelector(({ plus }) => plus.info)
  const { type, modify } = route.params ?? {}
  // If the server returns no status, the parameter `type` says whether the nurse is certified.
  const status = info.nurseVerifyStatus || (type === 'update' ? 'Y' : undefined)
  const isCertified = status === 'Y'
  const hasRecord = isCertified || status === 'S' || !!modify
  // Each status of the certification has a draft of its own.
  const draft = status ? `certification_${status}` : 'certification'
  const form = useDraftForm(hasRecord ? valuesOf(info) : {}, draft, { changesRecord: isCertified })

  async function withBranch(values: ApplyFormValues) {
    const record = recordOf(values)
    const { hospital } = values
    if (!hospital || hospital.isStored) return record
    const branches = await dispatch(getBranchList(hospital.value)).catch((failure) => {
      // A lost response doesn't mean that the station has no branches.
      if (isUnanswered(failure)) throw failure
      return []
    })
    return { ...record, branch: branchOf(hospital, branches) }
  }

  async function change(values: ApplyFormValues) {
    const record = recordOf(values)
    await dispatch(nurseUpdate(record))
    // Other pages show the change at once, even if the network loses the next response.
    dispatch(updateNurseInfo(record))
    dispatch(getNurseCertificationInfo()).catch(() => {})
    showConfirm({ type: 'ok', title: '提示', info: '修改成功', cancelText: '关闭', onOk: goBack })
  }

  async function apply(values: ApplyFormValues) {
    const isWaiting = async () =>
      (await dispatch(getNurseCertificationInfo()))?.nurseVerifyStatus === 'W'
    try {
      await dispatch(certification(await withBranch(values)))
      dispatch(updateNurseInfo({ nurseVerifyStatus: 'W' }))
      isWaiting().catch(() => {})
    } catch (failure) {
      // Perhaps the application has arrived, and only the response was lost: then the status is "W" now.
      // That proves nothing if an earlier application was waiting already.
      const wasWaiting = info.nurseVerifyStatus === 'W'
      if (wasWaiting || !(await isWaiting().catch(() => false))) throw failure
    }
    // The address that opened this page may contain the reason why the last application was refused.
    urlQuery.reason = ''
    navigation.reset({ index: 0, routes: [{ name: 'ApprovalStatus' }] })
  }

  function cancel() {
    showConfirm({
      type: 'warn',
      title: '提示',
      info: '确定取消，放弃填写内容？',
      cancelText: '关闭',
      onOk() {
        form?.reset()
        goBack()
      },
    })
  }

  if (!form) return null
  return (
    <Form
      form={form}
      check={(values) => findMistakes(values, isCertified)}
      onSubmit={isCertified ? change : apply}
      failureText="提交失败，请稍后重试"
    >
      {({ submit, isBusy }) => (
        <>
          <FormPage paddingBottom={40}>
            <Fields isCertified={isCertified} />
          </FormPage>
          <SubmitBar label="保存" submit={submit} isBusy={isBusy}>
            <Button label="取消" disabled={isBusy} style={styles.button} onPress={cancel} />
          </SubmitBar>
        </>
      )}
    </Form>
  )
}

const styles = StyleSheet.create({ button: { flex: 1 } })
