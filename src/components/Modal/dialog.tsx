import { createRef } from 'react'
import { AlertModal, type DialogOptions } from './AlertModal'
import { closePanel, isPanelShown, replacePanel, showPanel } from './panels'

type ShowOptions = DialogOptions & {
  /** A dialog isn't shown while another one with the same key is open. */
  key?: string
  /** The system's back button doesn't close the dialog. */
  mustAnswer?: boolean
  /** Replaces an open dialog with the same key, for a text that has changed. */
  replaces?: boolean
}

type Question = Omit<ShowOptions, 'onOk' | 'onCancel' | 'onRightClose'>

function show({ key, mustAnswer, replaces, ...options }: ShowOptions & { key: string }) {
  const dialog = createRef<{ pressBack: () => void }>()
  const place = replaces ? replacePanel : showPanel
  place({
    key,
    place: 'center',
    label: options.title ?? options.info,
    content: <AlertModal {...options} ref={dialog} panelKey={key} />,
    onBack: mustAnswer ? undefined : () => dialog.current?.pressBack(),
  })
}

export const dialogs = {
  /** Shows a notice, unless another one is open. */
  showAlert: (options: ShowOptions) =>
    show({ key: options.showCancel ? 'confirm' : 'alert', ...options }),

  /** Asks a question, also over an open notice. */
  showConfirm: (options: ShowOptions) => show({ key: 'confirm', showCancel: true, ...options }),

  /** Resolves to whether the user agreed: `if (await dialogs.ask({ info: '确定删除吗？' })) submit()` */
  ask: ({ key = 'confirm', ...options }: Question) =>
    new Promise<boolean>((resolve) => {
      if (isPanelShown(key)) return resolve(false)
      const say = (answer: boolean) => () => resolve(answer)
      const answers = { onOk: say(true), onCancel: say(false), onRightClose: say(false) }
      show({ key, showCancel: true, ...options, ...answers })
    }),

  dismiss(key = 'confirm') {
    if (isPanelShown(key)) closePanel(key)
  },
}

export const useDialog = () => dialogs
