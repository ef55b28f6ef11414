import { StyleSheet, Text, View } from 'react-native'
import type { FormFieldProps } from '../Form/field'
import { PictureField } from '../Form/upload/PictureField'
import { Icon } from '../Icon'
import { theme } from '../theme'

export const VoucherPicture = (props: FormFieldProps<string>) => (
  <PictureField {...props} labelConfig={{ labelPosition: 'none' }} style={{ marginTop: 0 }} />
)

export const VoucherNotes = ({ title }: { title: string }) => (
  <View style={styles.notes}>
    <VoucherHeading text={title} />
    {NOTES.map((note) => (
      <Text key={note} style={styles.note}>
        • {note}
      </Text>
    ))}
  </View>
)

export const VoucherHeading = ({ text }: { text: string }) => (
  <View style={styles.heading}>
    <Icon name="alert" size={16} color={theme.warnColor} />
    <Text style={styles.title}>{text}</Text>
  </View>
)

const NOTES = [
  '转账成功后务必上传转账凭证；',
  '上传转账凭证后，会务组会在会议开始前进行转账凭证审核，审核通过后视为成功报名缴费；',
  '单位转账也需要提交，并上传转账凭证照片；',
  '只报名不上传转账凭证无法确认报名成功；',
  '上传文件大小不可大于5M',
]

const styles = StyleSheet.create({
  notes: { marginTop: 16 },
  heading: { flexDirection: 'row', alignItems: 'center', gap: 6, marginBottom: 8 },
  title: { ...theme.text.normal, flex: 1, color: theme.black, fontWeight: 'bold' },
  note: { ...theme.text.small, color: theme.slate },
})
