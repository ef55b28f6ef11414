import { checkForUpdateAsync, fetchUpdateAsync, reloadAsync, useUpdates } from 'expo-updates'

// Updates over the air. `expo-updates` accepts only those with the signature that `app.config.ts` requires.
// If an update fails at its start, the package returns to the version before, and skips that update.

type HotUpdate = { description?: string; isMandatory: boolean }

/** The update server can send only strings. */
type Metadata = { description?: string; mandatory?: string }

export async function findUpdate(): Promise<HotUpdate | undefined> {
  const { isAvailable, isRollBackToEmbedded, manifest } = await checkForUpdateAsync()
  if (!isAvailable && !isRollBackToEmbedded) return undefined
  const metadata: Metadata = manifest && 'metadata' in manifest ? manifest.metadata : {}
  return { description: metadata.description, isMandatory: metadata.mandatory === 'true' }
}

/** The app runs the downloaded update from its next start on. */
export async function downloadUpdate(): Promise<void> {
  const { isNew, isRollBackToEmbedded } = await fetchUpdateAsync()
  if (!isNew && !isRollBackToEmbedded) throw new Error('The update is gone from the server.')
}

/** From 0 to 1. */
export const useDownloadProgress = () => useUpdates().downloadProgress ?? 0

export const restart = () => reloadAsync()
