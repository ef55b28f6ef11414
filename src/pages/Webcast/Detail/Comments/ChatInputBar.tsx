import { useState } from 'react'
import { Platform, StyleSheet, Text } from 'react-native'
import { Sheet } from '@/components/Modal/Sheet'
import { SendBar } from '@/components/SendBar'
import { SEND_PROMPT, SendButton, SendField } from '@/components/SendField'
import { Touch } from '@/components/Touch'
import { theme } from '@/components/theme'
import type { Message } from '@/hooks/useMessage'
import { useShared } from '@/utils/shared'

type ChatInputBarProps = { message: Message }

export const ChatInputBar = ({ message }: ChatInputBarProps) =>
  Platform.OS === 'ios' ? (
    <FieldOverPage message={message} />
  ) : (
    <SendBar>
      <SendField message={message} label="发言" />
    </SendBar>
  )

/** On an iPhone, the text field opens in a sheet above the keyboard. */
function FieldOverPage({ message }: ChatInputBarProps) {
  const [isOpen, setOpen] = useState(false)
  const text = useShared(message.draft)
  return (
    <>
      <SendBar>
        <Touch style={styles.prompt} onPress={() => setOpen(true)}>
          <Text numberOfLines={1} style={[styles.text, !!text && styles.typed]}>
            {text || SEND_PROMPT}
          </Text>
        </Touch>
        {!isOpen && <SendButton message={message} />}
      </SendBar>
      {isOpen && (
        <Sheet label="发言" onClose={() => setOpen(false)}>
          <SendBar insets={{ bottom: 0 }}>
            <SendField message={message} label="发言" autoFocus />
          </SendBar>
        </Sheet>
      )}
    </>
  )
}

const styles = StyleSheet.create({
  prompt: { flex: 1, minWidth: 0, paddingVertical: 13 },
  text: { ...theme.text.large, color: theme.hint },
  typed: { color: theme.black },
})
