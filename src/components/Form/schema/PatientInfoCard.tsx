/*
 * Shows a patient's name, gender, age and phone number as a read-only card. The age isn't stored
 * but worked out from the identity number at the time of rendering.
 */
import dayjs from 'dayjs'
import { StyleSheet, Text, View } from 'react-native'
import { theme } from '../../theme'
import { FieldBlock } from '../FieldBlock'
import type { FormFieldProps } from '../field'

type Patient = { userName?: string; gender?: string; idCard?: string; cellPhone?: string }

/** The seventh to fourteenth characters of an identity number are the birth date. */
function ageOf(idCard = ''): string {
  // Skips six characters, then takes four, two and two digits: 19900215 becomes 1990, 02 and 15.
  // If the number is missing or too short, all three parts are undefined.
  const [, year, month, day] = /^.{6}(\d{4})(\d\d)(\d\d)/.exec(idCard) ?? []
  const birth = dayjs(`${year}/${month}/${day}`)
  // Undefined parts make an invalid date, shown as 未知岁. Otherwise only completed years count, so
  // the age rises on the birthday.
  return `${birth.isValid() ? dayjs().diff(birth, 'year') : '未知'}岁`
}

export function PatientInfoCard({ input, label }: FormFieldProps<Patient>) {
  // An unanswered field may hold an empty value, which must not break the destructuring.
  const { userName, gender, idCard, cellPhone } = input.value || {}
  const rows = [
    ['姓名：', userName || '-'],
    ['性别：', gender],
    ['年龄：', ageOf(idCard)],
    ['电话：', cellPhone || '-'],
  ]
  return (
    <FieldBlock label={label}>
      <View style={styles.card}>
        {rows.map(([caption, value]) => (
          <Text key={caption} style={styles.row}>
            {caption}
            <Text style={styles.value}>{value}</Text>
          </Text>
        ))}
      </View>
    </FieldBlock>
  )
}

const styles = StyleSheet.create({
  card: { gap: 6, padding: 12, borderRadius: 8, backgroundColor: theme.backgroundColor },
  row: { ...theme.text.normal, color: theme.slate },
  value: { color: theme.black },
})
