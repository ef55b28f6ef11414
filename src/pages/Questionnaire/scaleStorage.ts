import { ownStorage } from '@/api/ownStorage'
import { session } from '@/api/session'
import { openDraft } from '@/components/Form/drafts'
import { Storage } from '@/platform/storage'
import type { Answers } from '@/services/formRecord'
import { getParticipant } from './device'
import type { ScaleGroup } from './scaleGroups'

type SentScale = { formId: string; formData?: Answers; fillDate?: string }

type ScaleGroupCache = {
  /** The id under which the answers are sent. */
  userId: string
  /** The version of the scales, from the link that opened them. */
  version?: string
  scales: { [code in string]?: SentScale }
}

const lasting = { isLasting: true }

export const scaleDraftName = (code: string, userId: string) => `scale_${code}_${userId}`

/** Stores the sent answers of a group of scales on the device, separately for each user and for visitors. */
export function scaleStorage(group?: ScaleGroup) {
  const own = ownStorage(lasting)
  const { userId } = session.person

  /** Older versions stored answers for the whole device. Moves them to the current user if they are hers. */
  async function moveOldAnswers({ key }: ScaleGroup): Promise<ScaleGroupCache | undefined> {
    const { userId: owner = '', ...scales } =
      (await Storage.get<{ userId?: string } & ScaleGroupCache['scales']>(key)) ?? {}
    const isOwn = userId ? owner === userId : owner.startsWith('r_')
    if (!isOwn) return undefined
    const versionKey = key === 'FORMDATA_51FORM' ? 'FORM_VERSION' : `${key}_VERSION`
    const version = await Storage.getText(versionKey)
    await own.save(key, { userId: owner, version, scales })
    const moved = await own.get<ScaleGroupCache>(key)
    if (moved) await Storage.delete(key)
    return moved
  }

  const createEmpty = async (): Promise<ScaleGroupCache> => ({
    userId: userId || (await getParticipant()),
    scales: {},
  })

  const find = async () =>
    (group && ((await own.get<ScaleGroupCache>(group.key)) ?? (await moveOldAnswers(group)))) ??
    (await createEmpty())

  async function write(change: (kept: ScaleGroupCache) => ScaleGroupCache) {
    const kept = await find()
    const changed = change(kept)
    if (group && changed !== kept) await own.save(group.key, changed)
    return changed
  }

  // Even if the device can't read or store the answers, the user can send them.
  return {
    read: () => find().catch(createEmpty),

    keep: (code: string, scale: SentScale) =>
      write((kept) => ({ ...kept, scales: { ...kept.scales, [code]: scale } })).catch(() => {}),

    /** Deletes the stored answers and drafts if they belong to another version of the scales. */
    begin: (version?: string) =>
      write((kept) => {
        if (!group || !version || kept.version === version) return kept
        for (const { code } of group.scales)
          openDraft(scaleDraftName(code, kept.userId), lasting).discard()
        return { userId: kept.userId, version, scales: {} }
      }).catch(createEmpty),
  }
}
