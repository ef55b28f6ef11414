import { DialogInput } from '@/components/Modal/DialogInput'
import { dialogs } from '@/components/Modal/dialog'
import { toast } from '@/components/Toast/toasts'

type Question = {
  title: string
  info?: string
  placeholder: string
  cancelText?: string
  okText: string
  /** Shown if the user gives no reason. */
  missing: string
  /** Resolves to whether it succeeded. If not, the dialog stays open with the typed reason. */
  onOk: (reason: string) => Promise<boolean>
}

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
