import { StyleSheet } from 'react-native'
import { IconButton } from '@/components/IconButton'
import { DialogInput } from '@/components/Modal/DialogInput'
import { useDialog } from '@/components/Modal/dialog'
import { toast } from '@/components/Toast/toasts'
import { theme } from '@/components/theme'
import { useSubmit } from '@/hooks/useSubmit'
import { liveQuestion } from '@/services/live/webcasts'
import { useDispatch } from '@/store'

/** Lets a viewer ask the speaker. */
export function AskQuestion({ liveId }: { liveId: string }) {
  const dispatch = useDispatch()
  const { showConfirm } = useDialog()
  const { submit: send } = useSubmit(async (content: string) => {
    await dispatch(liveQuestion({ content, type: 'videoLive', videoId: liveId }))
  }, '提问失败')

  function ask() {
    let question = ''
    showConfirm({
      key: 'webcast-question',
      title: '我要提问',
      extra: (
        <DialogInput
          multiline
          autoFocus
          aria-label="您的问题"
          placeholder="请输入您的问题"
          style={styles.field}
          onChangeText={(text) => {
            question = text
          }}
        />
      ),
      okText: '提交',
      onOk: () => (question.trim() ? send(question) : void toast.show('请填写提问内容！')),
    })
  }
  return <IconButton icon="question" label="提问" size={18} color={theme.white} onPress={ask} />
}

const styles = StyleSheet.create({ field: { height: 130 } })
