import { useState } from 'react'
import { Keyboard, Platform } from 'react-native'
import { createShared } from '@/utils/shared'
import { useLoginChanges } from './useLoginChanges'
import { useSubmit } from './useSubmit'

export type Message = ReturnType<typeof useMessage>

/**
 * Holds the text that the user types into a `SendField`, and sends it. Call this in the page, so that the
 * text is still there when she comes back from another tab. It is deleted when she signs out.
 *
 *     const question = useMessage(async (text) => dispatch(askQuestion(text)), '提问失败')
 *     … <SendBar><SendField message={question} label="问题" /></SendBar>
 */
export function useMessage(task: (text: string) => Promise<unknown>, failureText = '发送失败') {
  const [draft] = useState(() => createShared(''))

  const { submit, isBusy } = useSubmit(async () => {
    await task(draft.get())
    draft.set('')
    // On a phone, the keyboard covers the message that the user has just sent.
    if (Platform.OS !== 'web') Keyboard.dismiss()
  }, failureText)

  useLoginChanges({ onSignOut: () => draft.set('') })

  return { draft, isBusy, send: () => void (draft.get() && submit()) }
}
