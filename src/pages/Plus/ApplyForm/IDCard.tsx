import { useForm } from 'react-final-form'
import { StyleSheet, View } from 'react-native'
import { FormField } from '@/components/Form/FormField'
import { FormLabel } from '@/components/Form/FormLabel'
import type { UploadResult } from '@/services/common'
import type { ApplyFormValues } from './applyFormValues'
import { PictureField } from './PictureField'

/** Photos of the nurse's identity card. The server reads her name and number from the portrait side. */
export function IDCard({ readOnly }: { readOnly: boolean }) {
  const form = useForm<ApplyFormValues>()

  /** Fills in the name and number from the photo, but keeps what the nurse has typed herself. */
  function fill({ name, idCardNo }: UploadResult) {
    const read = { userName: name, idCardNum: idCardNo }
    const { values, initialValues } = form.getState()
    const filledIn = values.read ?? initialValues ?? {}
    for (const field of ['userName', 'idCardNum'] as const) {
      if ((values[field] || undefined) === (filledIn[field] || undefined)) {
        form.change(field, read[field])
      }
    }
    form.change('read', read)
  }

  const side = { component: PictureField, type: 'ID_CARD', readOnly, style: styles.side }
  return (
    <View style={styles.card}>
      <FormLabel label="身份证照" required />
      <View style={styles.sides}>
        <FormField
          {...side}
          name="idCardImageFront"
          notice="上传国徽面"
          icon="flag"
          formData={{ cardSide: 'front', type: 2 }}
        />
        <FormField
          {...side}
          name="idCardImageBack"
          notice="上传人像面"
          icon="card"
          formData={{ cardSide: 'back', type: 2 }}
          onRead={fill}
        />
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  card: { gap: 8, marginTop: 20 },
  sides: { flexDirection: 'row', gap: 12 },
  side: { flex: 1 },
})
