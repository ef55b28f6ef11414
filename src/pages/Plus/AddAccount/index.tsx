/*
 * Edits the single bank account in the nurse's record. The stored card from the `plus` state
 * supplies the initial values, and `findMistakes` checks the form. `save` then fetches the
 * certification, combines it with the form into one JSON text, sends that to the server and
 * finally copies it into the store. The account holder is shown here but can't be edited, because
 * the name and number come from the certification.
 */
import { useLayoutEffect } from 'react'
import { StyleSheet, View } from 'react-native'
import { refusal } from '@/api/failure'
import { Form } from '@/components/Form/Form'
import { FormField } from '@/components/Form/FormField'
import { Input } from '@/components/Form/Input'
import { FormPage } from '@/components/Form/schema/FormPage'
import { useDraftForm } from '@/components/Form/useDraftForm'
import { HomeSectionTitle } from '@/components/HomeSectionTitle'
import { InfoRow } from '@/components/InfoRow'
import { useDialog } from '@/components/Modal/dialog'
import { SubmitBar } from '@/components/SubmitBar'
import { useNavigation } from '@/hooks/useNavigation'
import type { PlusScreens, ScreenProps } from '@/routes/routes'
import {
  getNurseCertificationInfo,
  nurseUpdate,
  readNurseInfo,
  updateNurseInfo,
} from '@/services/plus/certification'
import { useDispatch, useSelector } from '@/store'
import { digitsOf } from '@/utils/numberUtil'
import { type Account, accountOf, cardOf, findMistakes } from './account'
import { BankField } from './BankField'

/** The bank account to which a nurse's income is paid. */
export function AddAccount({ navigation }: ScreenProps<PlusScreens, 'AddAccount'>) {
  const dispatch = useDispatch()
  const { goBack } = useNavigation()
  const { showAlert } = useDialog()
  const info = useSelector(({ plus }) => plus.info)
  const { bankCard: stored } = readNurseInfo(info)
  // An empty object means that no account is stored yet. The flag chooses between adding and
  // changing in the title, the button and the success message, and it is passed to the draft as
  // `changesRecord`.
  const hasAccount = Object.keys(stored).length > 0
  const form = useDraftForm(accountOf(stored), 'bank_account', { changesRecord: hasAccount })

  // A layout effect sets the title before the screen is painted, so the user doesn't see another
  // title first.
  useLayoutEffect(() => {
    navigation.setOptions({ title: hasAccount ? '修改账号' : '添加账号' })
  }, [navigation, hasAccount])

  // The steps depend on their order: a failure in one of the awaited calls leaves the store as it
  // was and shows no success message.
  async function save(account: Account) {
    // The identity is fetched again instead of being taken from `info`, which may be older. An
    // empty response becomes `{}` and so ends in the refusal below, before anything is sent.
    const nurse = (await dispatch(getNurseCertificationInfo())) ?? {}
    if (!nurse.userName || !nurse.idCardNum) throw refusal('请先完成实名认证后再添加收款账号')
    const bankCardJson = JSON.stringify(cardOf(account, nurse))
    await dispatch(nurseUpdate({ id: nurse.id, bankCardJson }))
    // The store gets the same text that the server has accepted, so `readNurseInfo` finds the new
    // account without another request.
    dispatch(updateNurseInfo({ bankCardJson }))
    const text = hasAccount ? '账号更新成功' : '账号添加成功'
    showAlert({ type: 'ok', title: '成功', info: text, onOk: goBack })
  }

  // There may be no form to show yet. This return has to stay below the hooks, which must run in
  // the same order on each render.
  if (!form) return null
  return (
    <Form form={form} check={findMistakes} onSubmit={save} failureText="账号保存失败">
      {({ submit, isBusy }) => (
        <>
          <FormPage paddingBottom={40}>
            <View style={styles.person}>
              <HomeSectionTitle label="收款人" />
              <InfoRow label="姓名" value={info.userName || '未实名认证'} />
              <InfoRow label="身份证" value={info.idCardNum || '未实名认证'} />
            </View>
            <HomeSectionTitle label="收款方式" />
            <FormField
              name="bankCard"
              component={Input}
              parse={(text) => digitsOf(String(text))}
              label="银行卡号"
              required
              keyboardType="number-pad"
              placeholder="请输入银行卡号"
            />
            <FormField
              name="bank"
              component={BankField}
              label="银行名称"
              required
              placeholder="请选择银行名称"
            />
            <FormField
              name="phone"
              component={Input}
              label="手机号"
              required
              keyboardType="phone-pad"
              maxLength={11}
              placeholder="请输入银行预留手机号"
            />
          </FormPage>
          <SubmitBar label={hasAccount ? '确认更新' : '确认添加'} submit={submit} isBusy={isBusy} />
        </>
      )}
    </Form>
  )
}

const styles = StyleSheet.create({ person: { gap: 8, marginVertical: 20 } })
