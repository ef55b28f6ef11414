/*
 * Fills an empty conversation with a greeting and the suggested questions. Pressing a suggestion
 * asks it through `onAsk`.
 */
import { StyleSheet, View } from 'react-native'
import type { BotInfo } from '@/api/bot'
import { ThinkingDots } from '@/components/ThinkingDots'
import { SuggestedBubble, ToviBubble } from './Bubble'
import { Markdown } from './Markdown'

/**
 * Shown when the bot has no prologue or an empty one, and also when loading has ended without a
 * record.
 */
const GREETING = '嗨，您好！我是Tovi，您的护理科研课程 AI 助手，您有科研问题可以随时问我哦'

type WelcomeProps = { bot?: BotInfo; isLoading: boolean; onAsk: (question: string) => void }

export function Welcome({ bot, isLoading, onAsk }: WelcomeProps) {
  // Until there is a record, this gives no prologue and an empty list. The suggestions have to
  // differ from one another, because their text is also their key.
  const { prologue, suggested_questions: suggestions = [] } = bot?.onboarding_info ?? {}

  return (
    <View style={styles.list}>
      <ToviBubble>
        {bot || !isLoading ? <Markdown text={prologue || GREETING} /> : <ThinkingDots />}
      </ToviBubble>
      {suggestions.map((question) => (
        <SuggestedBubble key={question} text={question} onPress={() => onAsk(question)} />
      ))}
    </View>
  )
}

const styles = StyleSheet.create({ list: { gap: 12, marginBottom: 16 } })
