import { ScrollView, StyleSheet } from 'react-native'
import { isUnanswered } from '@/api/failure'
import { BottomNotice } from '@/components/BottomNotice'
import { useDialog } from '@/components/Modal/dialog'
import { SafeHtml } from '@/components/SafeHtml'
import { SubmitBar } from '@/components/SubmitBar'
import { config } from '@/config'
import { useRecord } from '@/hooks/useRecord'
import { useSubmit } from '@/hooks/useSubmit'
import type { PromoterScreens, ScreenProps } from '@/routes/routes'
import { applyPromoter, isPromoter } from '@/services/user'
import { useDispatch } from '@/store'

/** Explains how promoters earn money, and lets the user become one. */
export function PromoterGuide({ navigation }: ScreenProps<PromoterScreens, 'PromoterGuide'>) {
  const dispatch = useDispatch()
  const { ask } = useDialog()
  const status = useRecord('own', async () => ({
    isPromoter: await dispatch(isPromoter()).catch((failure) => {
      // Without a response, the user may be a promoter already. She must not apply again.
      if (isUnanswered(failure)) throw failure
      return false
    }),
  }))
  const enter = () => navigation.navigate('PromoterCenter')

  const { submit, isBusy } = useSubmit(async () => {
    await dispatch(applyPromoter()).catch((failure) => {
      // Perhaps only the response was lost, and the user is a promoter now.
      status.reload()
      throw failure
    })
    enter()
  }, '申请失败')

  async function apply() {
    if (await ask({ title: '提示', info: '是否成为推广员', okText: '继续' })) submit()
  }

  return (
    <>
      <ScrollView contentContainerStyle={styles.content}>
        <SafeHtml html={`<img src="${config.promoterGuideUrl}" alt="推广员介绍">`} />
      </ScrollView>
      {status.record ? (
        <SubmitBar
          label={status.record.isPromoter ? '推广员中心' : '成为推广员'}
          submit={status.record.isPromoter ? enter : apply}
          isBusy={isBusy}
        />
      ) : (
        <BottomNotice {...status} />
      )}
    </>
  )
}

const styles = StyleSheet.create({ content: { padding: 20 } })
