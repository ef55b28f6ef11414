/*
 * Asks the nurse for three star ratings after a visit and stores them with the order from the
 * route. One list of questions drives both the fields on the page and the check before saving, so
 * the two can't drift apart.
 */
import { ScrollView, StyleSheet } from 'react-native'
import { Card } from '@/components/Card'
import { Form } from '@/components/Form/Form'
import { FormField } from '@/components/Form/FormField'
import { HomeSectionTitle } from '@/components/HomeSectionTitle'
import { useDialog } from '@/components/Modal/dialog'
import { SubmitBar } from '@/components/SubmitBar'
import { useNavigation } from '@/hooks/useNavigation'
import type { PlusScreens, ScreenProps } from '@/routes/routes'
import { updateOrderDetail } from '@/services/plus/orders'
import type { ServiceRating } from '@/services/plus/types'
import { useDispatch } from '@/store'
import { StarField } from './Stars'

/**
 * The names must be keys of ServiceRating. Thanks to "as const" they keep their literal types,
 * which lets findMistakes index a rating with them.
 */
const questions = [
  { name: 'patientAttitude', label: '患者态度' },
  { name: 'familyCooperation', label: '家属配合' },
  { name: 'livingEnvironment', label: '居住环境' },
] as const

/**
 * Zero stands for a question without an answer. The texts have no field on this page, so they're
 * saved as they stand here.
 */
const unrated: ServiceRating = {
  patientAttitude: 0,
  familyCooperation: 0,
  livingEnvironment: 0,
  operateItem: '',
  illnessIntro: '',
  trafficMode: '',
  trafficTime: '',
}

/**
 * Ratings of 3, 0 and 5 give one message, under familyCooperation. With all three rated the result
 * is an empty object, as flatMap drops the empty lists.
 */
const findMistakes = (rating: ServiceRating) =>
  Object.fromEntries(questions.flatMap(({ name }) => (rating[name] ? [] : [[name, '请评分']])))

/** The nurse rates the patient, the family and the home after a visit. */
export function Evaluate({ route }: ScreenProps<PlusScreens, 'Evaluate'>) {
  const dispatch = useDispatch()
  const { goBack } = useNavigation()
  const { showAlert } = useDialog()

  // The alert waits for the request, and the page is left once the nurse confirms it.
  async function save(rating: ServiceRating) {
    await dispatch(updateOrderDetail(route.params.id, { rating }))
    showAlert({ type: 'ok', title: '成功', info: '评价提交成功', onOk: goBack })
  }
  return (
    <Form initialValues={unrated} check={findMistakes} onSubmit={save} failureText="评价提交失败">
      {({ submit, isBusy }) => (
        <>
          <ScrollView>
            <Card style={styles.card}>
              <HomeSectionTitle label="服务对象评估" />
              {questions.map((question) => (
                <FormField key={question.name} {...question} component={StarField} />
              ))}
            </Card>
          </ScrollView>
          <SubmitBar label="保存并提交" submit={submit} isBusy={isBusy} />
        </>
      )}
    </Form>
  )
}

const styles = StyleSheet.create({ card: { margin: 20 } })
