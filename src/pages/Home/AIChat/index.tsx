/*
 * Puts the chat screen together from the conversation, the input bar and the sheet for a call.
 * Typed, spoken and suggested questions and those of a call go through the same `ask`, and the
 * resulting exchanges are handed to `Conversation`. The draft and the voice input are held here
 * because two children depend on them: `InputBar` changes them, and `Conversation` shows dots
 * meanwhile. Speaking and calling also share one permission check.
 */
import { useFocusEffect } from '@react-navigation/native'
import { useCallback, useState } from 'react'
import { StyleSheet } from 'react-native'
import { AboveKeyboard } from '@/components/AboveKeyboard'
import { useDarkStatusBar } from '@/components/Header/statusBar'
import { lazyComponent } from '@/components/lazyScreen'
import { useDialog } from '@/components/Modal/dialog'
import { Sheet, SheetBar } from '@/components/Modal/Sheet'
import { PermissionNotice } from '@/components/PermissionNotice'
import { theme } from '@/components/theme'
import { useLoginChanges } from '@/hooks/useLoginChanges'
import { useMessage } from '@/hooks/useMessage'
import { callRecognizer } from '@/platform/recognizer'
import { useSelector } from '@/store'
import { useShared } from '@/utils/shared'
import { Conversation } from './Conversation'
import { InputBar } from './InputBar'
import { useConversation } from './useConversation'
import { useMicrophone } from './useMicrophone'
import { useRequiredLogin } from './useRequiredLogin'
import { useSpokenQuestion } from './useSpokenQuestion'

/**
 * The import is inside a function, so the call's code is loaded when `lazyComponent` asks for it
 * rather than together with this screen.
 */
const Talking = lazyComponent(() => import('./Talking'))

/** Tovi, the assistant, answers questions about nursing research. Members can also call it. */
export default function AIChat() {
  const { showConfirm } = useDialog()
  // As long as no membership is known, this is false and the call button is absent.
  const isMember = useSelector(({ vip }) => vip.vipInfo?.vipStatus === 'Y')
  const { exchanges, ask, askAgain, clear } = useConversation()
  const question = useMessage(async (text) => {
    // Doesn't wait for the answer, so that the user can send the next question before it arrives.
    if (text.trim()) ask(text)
  })
  // A draft of blanks counts as typing too, although sending it asks nothing.
  const isTyping = useShared(question.draft, (text) => !!text)
  const { isAskingPermission, mayRecord } = useMicrophone()
  const spoken = useSpokenQuestion(mayRecord, ask)
  const [isTalking, setTalking] = useState(false)
  useDarkStatusBar()
  useRequiredLogin()
  // The effect does nothing on focus. Its cleanup closes the call when the screen loses focus,
  // which unmounts `Talking` and so turns off the microphone. Without `useCallback`, every render
  // would pass a new effect, and the cleanup of the old one would close a call that has just been
  // opened.
  useFocusEffect(useCallback(() => () => setTalking(false), []))
  // The next user must not see these exchanges. Signing out clears them without the question that
  // the button asks.
  useLoginChanges({ onSignOut: clear })

  // `Talking` starts the call as soon as it mounts, so the sheet has to wait for the permission.
  // If it is refused, nothing opens.
  async function call() {
    if (await mayRecord()) setTalking(true)
  }

  // `clear` runs only once the user confirms, so cancelling keeps the exchanges.
  const confirmClearing = () =>
    showConfirm({ title: '清空对话？', info: '清空后无法恢复', okText: '清空', onOk: clear })

  return (
    <AboveKeyboard style={styles.page}>
      <PermissionNotice
        isShow={isAskingPermission}
        type="warn"
        title="Pelura申请麦克风权限"
        msg="Pelura需要申请麦克风权限以便您能进行语音聊天服务。拒绝或取消授权不影响使用其他服务"
        style={styles.notice}
      />
      <Conversation
        exchanges={exchanges}
        isAsking={isTyping || spoken.isHearing}
        onAsk={ask}
        onAskAgain={askAgain}
      />
      <InputBar
        question={question}
        spoken={spoken}
        onClear={exchanges.length ? confirmClearing : undefined}
        onCall={isMember && callRecognizer ? call : undefined}
      />
      {isTalking && callRecognizer && (
        <Sheet label="语音聊天" onClose={() => setTalking(false)}>
          <SheetBar title="语音聊天" onClose={() => setTalking(false)} />
          <Talking recognizer={callRecognizer} ask={ask} />
        </Sheet>
      )}
    </AboveKeyboard>
  )
}

const styles = StyleSheet.create({
  page: { backgroundColor: theme.white },
  notice: { left: 15, right: 15 },
})
