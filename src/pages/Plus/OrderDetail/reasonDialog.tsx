import { StyleSheet, TextInput } from 'react-native'
import { dialogs } from '@/components/Modal/dialog'
import { toast } from '@/components/Toast/toasts'
import { theme } from '@/components/theme'

type Question = {
  title: string
  info?: string
  placeholder: string
  cancelText?: string
  okText: string
  /** What she is told who gives no reason. */
  missing: string
  /** Answers whether it worked. Where it didn't, the dialog waits with what she has typed. */
  onOk: (reason: string) => Promise<boolean>
}

/** Asks why, before something is refused, ended or forced. */
export function askReason({ placeholder, missing, onOk, ...question }: Question) {
  let reason = ''
  dialogs.showConfirm({
    type: 'warn',
    ...question,
    extra: <Reason placeholder={placeholder} onChange={(text) => (reason = text.trim())} />,
    onOk: () => (reason ? onOk(reason) : void toast.show(missing)),
  })
}

type ReasonProps = { placeholder: string; onChange: (text: string) => void }

const Reason = ({ placeholder, onChange }: ReasonProps) => (
  <TextInput
    multiline
    aria-label={placeholder}
    placeholder={placeholder}
    placeholderTextColor={theme.grey}
    returnKeyType="done"
    submitBehavior="blurAndSubmit"
    onChangeText={onChange}
    style={styles.box}
  />
)

const styles = StyleSheet.create({
  box: {
    alignSelf: 'stretch',
    minHeight: 80,
    padding: 12,
    borderWidth: 1,
    borderColor: theme.line,
    borderRadius: 8,
    color: theme.black,
    // Phones zoom into a page whose inputs have smaller letters.
    fontSize: 16,
    textAlignVertical: 'top',
  },
})
