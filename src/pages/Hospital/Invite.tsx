import { StyleSheet, Text, View } from 'react-native'
import { Form } from '@/components/Form/Form'
import { FormField } from '@/components/Form/FormField'
import { PhoneInput } from '@/components/Form/PhoneInput'
import { FormPage } from '@/components/Form/schema/FormPage'
import { Icon } from '@/components/Icon'
import { SubmitBar } from '@/components/SubmitBar'
import { toast } from '@/components/Toast/toasts'
import { theme } from '@/components/theme'
import { inviteOtherIntoHospital } from '@/services/hospital'
import { useDispatch } from '@/store'
import { validators } from '@/utils/validators'

/** Invites a colleague to the user's hospital. */
export function Invite() {
  const dispatch = useDispatch()

  const check = ({ phone = '' }: { phone?: string }) => {
    if (!phone) return { phone: '手机号不可为空' }
    return validators.mobile(phone) ? undefined : { phone: '请输入正确的手机号！' }
  }

  return (
    <Form<{ phone?: string }>
      check={check}
      onSubmit={async ({ phone = '' }) => {
        toast.show((await dispatch(inviteOtherIntoHospital(phone))) || '邀请成功')
      }}
      failureText="提交有误"
    >
      {({ submit, isBusy }) => (
        <>
          <FormPage>
            <View style={styles.notice}>
              <View style={styles.head}>
                <Icon name="alert" size={16} color={theme.warnColor} />
                <Text role="heading" style={styles.heading}>
                  邀请说明
                </Text>
              </View>
              {RULES.map((rule) => (
                <Text key={rule} style={styles.rule}>
                  {rule}
                </Text>
              ))}
            </View>
            <FormField
              name="phone"
              component={PhoneInput}
              placeholder="请输入邀请手机号"
              autoComplete="off"
            />
          </FormPage>
          <SubmitBar label="确认邀请" submit={submit} isBusy={isBusy} />
        </>
      )}
    </Form>
  )
}

const RULES = [
  '1.您必须成为所属医院的正式会员（申请并审核通过）才可邀请用户加入您所在的医院；',
  '2.如果您邀请的用户已经申请加入您所在医院或者其他医院，该用户将不会收到邀请通知。',
]

const styles = StyleSheet.create({
  notice: {
    gap: 8,
    marginTop: 16,
    padding: 12,
    borderRadius: 8,
    backgroundColor: 'rgba(255, 142, 79, 0.1)',
  },
  head: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  heading: { ...theme.text.normal, color: theme.warnColor, fontWeight: 'bold' },
  rule: { ...theme.text.small, color: theme.slate },
})
