import { DialogInput } from '@/components/Modal/DialogInput'
import { dialogs } from '@/components/Modal/dialog'
import { toast } from '@/components/Toast/toasts'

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
    extra: (
      <DialogInput
        multiline
        aria-label={placeholder}
        placeholder={placeholder}
        submitBehavior="blurAndSubmit"
        onChangeText={(text) => {
          reason = text.trim()
        }}
      />
    ),
    onOk: () => (reason ? onOk(reason) : void toast.show(missing)),
  })
}
