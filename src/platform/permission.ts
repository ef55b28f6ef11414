import { Platform } from 'react-native'

type Answer = { granted: boolean; canAskAgain: boolean }

/**
 * Asks for a permission that the user hasn't given yet; `explain` shows what for, while Android's
 * question is open. False: she said no. Where the system asks no more, the answer is true: what she
 * tries next says what is missing.
 */
export async function askFor(
  permission: { get: () => Promise<Answer>; request: () => Promise<Answer> },
  explain: (isAsking: boolean) => void,
): Promise<boolean> {
  const known = await permission.get().catch(() => ({ granted: true }))
  if (known.granted) return true
  explain(Platform.OS === 'android')
  const answer = await permission.request().finally(() => explain(false))
  return answer.granted || !answer.canAskAgain
}
