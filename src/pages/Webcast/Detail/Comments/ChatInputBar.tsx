import { useState } from 'react'
import { Keyboard, Platform, StyleSheet, Text, TextInput } from 'react-native'
import { BottomBar } from '@/components/BottomBar'
import { Icon } from '@/components/Icon'
import { IconButton } from '@/components/IconButton'
import { Sheet } from '@/components/Modal/Sheet'
import { toast } from '@/components/Toast/toasts'
import { Touch } from '@/components/Touch'
import { theme } from '@/components/theme'
import type { Room } from './useRoom'
import { useSay } from './useSay'

const PROMPT = '说点什么...'

/** Where she takes part. On an iPhone the field comes up with the keyboard, over the page. */
export function ChatInputBar({ room }: { room: Room }) {
  const [isOpen, setOpen] = useState(false)
  if (Platform.OS !== 'ios') return <InputRow room={room} />
  return (
    <>
      <BottomBar>
        <Touch style={styles.box} onPress={() => setOpen(true)}>
          <Text style={styles.prompt}>{PROMPT}</Text>
          <Icon name="send" size={20} color={theme.primaryColor} />
        </Touch>
      </BottomBar>
      {isOpen && (
        <Sheet label="发言" onClose={() => setOpen(false)}>
          <InputRow room={room} autoFocus />
        </Sheet>
      )}
    </>
  )
}

function InputRow({ room, autoFocus }: { room: Room; autoFocus?: boolean }) {
  const draft = room.draft.useValue()
  const say = useSay(room)

  async function send() {
    if (!draft) return
    if (!(await say(draft))) return toast.show('正在连接聊天室，请稍后再发')
    room.draft.set('')
    if (Platform.OS !== 'web') Keyboard.dismiss()
  }

  return (
    <BottomBar style={styles.row}>
      <TextInput
        aria-label="发言"
        placeholder={PROMPT}
        placeholderTextColor="#ADB5BD"
        returnKeyType="send"
        submitBehavior="submit"
        autoFocus={autoFocus}
        value={draft}
        onChangeText={room.draft.set}
        onSubmitEditing={send}
        style={[styles.box, styles.field]}
      />
      <IconButton icon="send" label="发送" size={20} color={theme.primaryColor} onPress={send} />
    </BottomBar>
  )
}

const styles = StyleSheet.create({
  row: { gap: 16 },
  box: {
    flex: 1,
    minWidth: 0,
    minHeight: 40,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingHorizontal: 16,
    borderRadius: 20,
    backgroundColor: theme.backgroundColor,
  },
  // Phones zoom into a page whose inputs have smaller letters.
  field: { fontSize: 16, color: theme.black, outlineStyle: 'solid', outlineWidth: 0 },
  prompt: { ...theme.text.large, color: '#ADB5BD' },
})
