import { Platform } from 'react-native'

type Answer = { granted: boolean; canAskAgain: boolean }

/**
 * Asks the user for a permission that she hasn't given yet. While Android's question is open, `explain` shows
 * what the permission is for. Returns false if she refuses. If the system no longer asks, it returns true,
 * because the next step then reports the missing permission itself.
 */
export async function askForPermission(
  permission: { get: () => Promise<Answer>; request: () => Promise<Answer> },
  explain: (isAsking: boolean) => void,
): Promise<boolean> {
  const current = await permission.get().catch(() => ({ granted: true }))
  if (current.granted) return true
  explain(Platform.OS === 'android')
  const answer = await permission.request().finally(() => explain(false))
  return answer.granted || !answer.canAskAgain
}
