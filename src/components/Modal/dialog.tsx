import { createRef } from 'react'
import { AlertModal, type DialogOptions } from './AlertModal'
import { closePanel, isPanelShown, replacePanel, showPanel } from './panels'

type ShowOptions = DialogOptions & {
  /** Dialogs that may not swallow each other have keys of their own. */
  key?: string
  /** The system's back doesn't close it: the user must answer. */
  mustAnswer?: boolean
  /** Takes the place of an open one with its key, whose text no longer holds. */
  replaces?: boolean
}

type Question = Omit<ShowOptions, 'onOk' | 'onCancel' | 'onRightClose'>

function show({ key, mustAnswer, replaces, ...options }: ShowOptions & { key: string }) {
  const dialog = createRef<{ leave: () => void }>()
  const place = replaces ? replacePanel : showPanel
  place({
    key,
    place: 'center',
    label: options.title ?? options.info,
    content: <AlertModal {...options} ref={dialog} panelKey={key} />,
    onBack: mustAnswer ? undefined : () => dialog.current?.leave(),
  })
}

export const dialogs = {
  /** Tells something. While one alert is open, another one is dropped. */
  showAlert: (options: ShowOptions) =>
    show({ key: options.showCancel ? 'confirm' : 'alert', ...options }),

  /** Asks something. It may lie over an alert. */
  showConfirm: (options: ShowOptions) => show({ key: 'confirm', showCancel: true, ...options }),

  /** Asks, and answers whether she agreed: `if (!(await dialogs.ask({ info: '确定删除吗？' }))) return` */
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

/** For components and hooks; everybody else takes `dialogs`. */
export const useDialog = () => dialogs
