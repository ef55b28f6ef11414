import { checkForUpdateAsync, fetchUpdateAsync, reloadAsync, useUpdates } from 'expo-updates'

// Updates over the air. The package takes only those with the signature that `app.config.ts` asks
// for. It finds out by itself whether an update starts well: one that doesn't is taken back and
// never found again.

type HotUpdate = { description?: string; isMandatory: boolean }

/** What the update server says of an update; it knows texts only. */
type Metadata = { description?: string; mandatory?: string }

export async function findUpdate(): Promise<HotUpdate | undefined> {
  const { isAvailable, isRollBackToEmbedded, manifest } = await checkForUpdateAsync()
  if (!isAvailable && !isRollBackToEmbedded) return undefined
  const metadata: Metadata = manifest && 'metadata' in manifest ? manifest.metadata : {}
  return { description: metadata.description, isMandatory: metadata.mandatory === 'true' }
}

/** Gets the update ready; it runs from the next start on. */
export async function downloadUpdate(): Promise<void> {
  const { isNew, isRollBackToEmbedded } = await fetchUpdateAsync()
  if (!isNew && !isRollBackToEmbedded) throw new Error('The update is gone from the server.')
}

/** How far the download is, from 0 to 1. */
export const useDownloadProgress = () => useUpdates().downloadProgress ?? 0

/** Starts the app again, with the update that was downloaded. */
export const restart = () => reloadAsync()
