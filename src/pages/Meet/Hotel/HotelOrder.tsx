import { Platform, StyleSheet, Text } from 'react-native'
import { refusal } from '@/api/failure'
import { Card } from '@/components/Card'
import { Form } from '@/components/Form/Form'
import { FormField } from '@/components/Form/FormField'
import { Input } from '@/components/Form/Input'
import { PhoneInput } from '@/components/Form/PhoneInput'
import { useDraftForm } from '@/components/Form/useDraftForm'
import { agreeToPayHotel } from '@/components/Order/agreeToPay'
import { PAY_TYPES, PayList } from '@/components/Order/PayList'
import { ScrollPage } from '@/components/ScrollPage'
import { SubmitBar } from '@/components/SubmitBar'
import { theme } from '@/components/theme'
import { useRecord } from '@/hooks/useRecord'
import { useWxPay } from '@/hooks/useWxPay'
import { isWeChatInstalled } from '@/platform/weChat'
import { type Answers, formAnswers } from '@/services/formRecord'
import { getHotelpay, getHotelWxPayInfo } from '@/services/meet/hotels'
import { getMeetDynamicForm } from '@/services/meet/registration'
import type { Guest, HotelChoice } from '@/services/meet/types'
import { useDispatch, useSelector } from '@/store'
import { isOver, STAY_OVER } from './rooms'
import { StayCard } from './StayCard'
import { saveChoice } from './useRooms'

type HotelOrderProps = {
  choice: HotelChoice
  /** Opens the list of the user's rooms, where she sees whether a payment has succeeded. */
  showRooms: () => void
}

export function HotelOrder({ choice, showRooms }: HotelOrderProps) {
  const { meetId, hotelId, hotelName, roomType, inDate, outDate, totalPrice } = choice
  const dispatch = useDispatch()
  const { wxPay } = useWxPay(showRooms)
  const ownPhone = useSelector(({ auth }) => auth.userInfo.cellPhone)
  const { record: known } = useRecord(meetId, async () =>
    formAnswers(await dispatch(getMeetDynamicForm(meetId))),
  )
  const { userName = '', cellPhone = ownPhone } = known ?? {}
  const form = useDraftForm({ userName, cellPhone, ...choice.guest }, `hotel_${meetId}`)

  async function book(answers: Answers) {
    if (Platform.OS !== 'web' && !(await isWeChatInstalled())) {
      throw refusal('您的设备上未检测到微信客户端')
    }
    const stay = { hotelName, roomType, inDate, outDate }
    const { userName = '', cellPhone = '', remarks }: Partial<Guest> = answers
    const guest = { userName, cellPhone, remarks }
    const param = { meetId, hotelId, ...stay, ...guest, withOthers: 'N' as const }
    // The form deletes its draft when it is sent, but the user needs her answers again if the payment fails.
    await saveChoice({ ...choice, guest })
    await wxPay({
      async getPayInfo() {
        const { docNo } = await agreeToPayHotel(await dispatch(getHotelpay(param)))
        return dispatch(getHotelWxPayInfo(docNo))
      },
      type: 'HOTEL',
      id: meetId,
      param,
    })
  }

  if (!form) return null
  return (
    <Form
      form={form}
      check={({ userName }) => ({
        userName: userName ? undefined : '请填写住客姓名',
        inDate: isOver(choice) ? STAY_OVER : undefined,
      })}
      onSubmit={book}
      failureText="支付失败"
    >
      {({ submit, isBusy }) => (
        <>
          <ScrollPage contentContainerStyle={styles.content}>
            <StayCard choice={choice} />
            <Card>
              <Text style={styles.title}>支付方式</Text>
              <PayList list={[PAY_TYPES.WECHAT]} payType={PAY_TYPES.WECHAT} onSelect={() => {}} />
            </Card>
            <Card>
              <Text style={styles.title}>入住人</Text>
              <FormField
                name="userName"
                component={Input}
                label="住客姓名"
                placeholder="请输入住客姓名"
                maxLength={10}
                required
              />
              <FormField
                name="cellPhone"
                component={PhoneInput}
                label="联系手机"
                autoComplete="tel"
              />
              <FormField
                name="remarks"
                component={Input}
                label="备注"
                placeholder="请输入备注"
                maxLength={200}
              />
            </Card>
          </ScrollPage>
          <SubmitBar label="立即预订" submit={submit} isBusy={isBusy}>
            <Text style={styles.price}>应付：￥{totalPrice.toFixed(2)}</Text>
          </SubmitBar>
        </>
      )}
    </Form>
  )
}

const styles = StyleSheet.create({
  content: { gap: 12, padding: 20 },
  title: { ...theme.text.large, color: theme.black, fontWeight: 'bold' },
  price: { ...theme.text.large, flex: 1, color: theme.black },
})
