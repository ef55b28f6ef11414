import type { ReactNode } from 'react'
import { StyleSheet, Text } from 'react-native'
import { Form } from '@/components/Form/Form'
import { DynamicForm } from '@/components/Form/schema/DynamicForm'
import { initUserInfo, pickUserInfo, withLabels } from '@/components/Form/schema/profile'
import { useDraftForm } from '@/components/Form/useDraftForm'
import { useDialog } from '@/components/Modal/dialog'
import { ScrollPage } from '@/components/ScrollPage'
import { SubmitBar } from '@/components/SubmitBar'
import { theme } from '@/components/theme'
import { getUserInfo, updateUserInfo } from '@/services/auth/account'
import type { Answers } from '@/services/formRecord'
import { applyForBranch, type HospitalInfo } from '@/services/hospital'
import { useDispatch, useSelector } from '@/store'
import { findApplicationMistakes, getApplicationForm } from './applicationForm'
import { LeaveButton } from './LeaveButton'
import { membershipOf } from './membership'

type HospitalApplyFormProps = {
  /** The hospital's account, from the route. */
  account: string
  hospital: HospitalInfo
  isRefresher: boolean
  /** Shown above the form. */
  children: ReactNode
}

/** The form with which a nurse applies to a hospital, and changes her answers later. */
export function HospitalApplyForm(props: HospitalApplyFormProps) {
  const { account, hospital, isRefresher, children } = props
  const dispatch = useDispatch()
  const { showAlert, ask } = useDialog()
  const user = useSelector(({ auth }) => auth.userInfo)
  const membership = membershipOf(user, isRefresher)
  const hasApplied = membership.hospital === account
  const hasAppliedElsewhere = !!membership.hospital && !hasApplied

  const schema = getApplicationForm(hospital, isRefresher)
  const initialAnswers = hasApplied ? membership.answers : schema.initialValues
  const storedProfile = initUserInfo(user)
  const form = useDraftForm(
    { ...initialAnswers, ...storedProfile },
    `hospital_${account}_${isRefresher}`,
    { changesRecord: hasApplied, profile: storedProfile },
  )

  async function apply(answers: Answers) {
    const [profile, hospitalFormData] = pickUserInfo(answers)
    const branch = String(answers.branch)
    try {
      await dispatch(applyForBranch(isRefresher, { hospital: account, branch, hospitalFormData }))
      await dispatch(updateUserInfo(withLabels(profile)))
    } catch (failure) {
      // The first request may have succeeded, and changed the user's record.
      await dispatch(getUserInfo({ noLoginPopup: true })).catch(() => {})
      throw failure
    }
    showAlert({ type: 'ok', title: '提示', info: '提交成功' })
  }

  if (!form) return null
  return (
    <Form
      form={form}
      check={(answers) => findApplicationMistakes(schema, answers)}
      agree={async () => !hasAppliedElsewhere || ask(REPLACE[isRefresher ? 'refresher' : 'own'])}
      onSubmit={apply}
      failureText="提交有误"
    >
      {({ submit, isBusy }) => (
        <>
          <ScrollPage style={styles.page} contentContainerStyle={styles.content}>
            {children}
            <Text role="heading" style={styles.heading}>
              我的信息
            </Text>
            <DynamicForm
              disableScrollView
              formData={schema.form}
              relatedList={schema.relatedList}
              form={form}
            />
          </ScrollPage>
          <SubmitBar label={hasApplied ? '更新信息' : '申请加入'} submit={submit} isBusy={isBusy}>
            {hasApplied && (
              <LeaveButton isMember={membership.verifyStatus === 'Y'} isRefresher={isRefresher} />
            )}
          </SubmitBar>
        </>
      )}
    </Form>
  )
}

const REPLACE = {
  own: {
    type: 'warn',
    title: '更换所属医院',
    info: '您在原所属医院的会员身份或申请将被取代，确认申请？',
  },
  refresher: {
    type: 'warn',
    title: '更换进修医院',
    info: '您在原进修医院的会员身份或申请将被取代，确认申请？',
  },
} as const

const styles = StyleSheet.create({
  page: { backgroundColor: theme.white },
  content: { gap: 20, paddingTop: 12, paddingBottom: 40, paddingHorizontal: 20 },
  // Cancels the gap below: the first field has a margin of its own.
  heading: { ...theme.text.large, marginBottom: -20, color: theme.black, fontWeight: 'bold' },
})
