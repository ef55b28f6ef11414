import { ownStorage } from '@/api/ownStorage'
import { session } from '@/api/session'
import { openDraft } from '@/components/Form/drafts'
import { Storage } from '@/platform/storage'
import type { Answers } from '@/services/formRecord'
import { getParticipant } from './device'
import type { ScaleGroup } from './scaleGroups'

/** A scale that has been sent. */
type SentScale = { formId: string; formData?: Answers; fillDate?: string }

type ScaleGroupCache = {
  /** Under whom the answers are filed. */
  userId: string
  /** Of the scales, as the link to them says. */
  version?: string
  /** By their codes. */
  scales: { [code in string]?: SentScale }
}

const lasting = { isLasting: true }

/** Where the device keeps what is typed into a scale. */
export const draftOf = (code: string, userId: string) => `scale_${code}_${userId}`

/**
 * The answers of a group of scales, which belong to one person: to the nurse who is signed in, or to
 * whoever uses the device without a login. Each of them finds her own again.
 */
export function ownScales(group?: ScaleGroup) {
  const own = ownStorage(lasting)
  const { userId } = session.person

  /** Older versions kept one set of answers for the device: they go to whom they were filed under. */
  async function takeOver({ key }: ScaleGroup): Promise<ScaleGroupCache | undefined> {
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

  const begun = async (): Promise<ScaleGroupCache> => ({
    userId: userId || (await getParticipant()),
    scales: {},
  })

  const find = async () =>
    (group && ((await own.get<ScaleGroupCache>(group.key)) ?? (await takeOver(group)))) ??
    (await begun())

  async function write(change: (kept: ScaleGroupCache) => ScaleGroupCache) {
    const kept = await find()
    const changed = change(kept)
    if (group && changed !== kept) await own.save(group.key, changed)
    return changed
  }

  // A device that is full or broken keeps nobody from answering.
  return {
    read: () => find().catch(begun),

    keep: (code: string, scale: SentScale) =>
      write((kept) => ({ ...kept, scales: { ...kept.scales, [code]: scale } })).catch(() => {}),

    /** Another version of the scales begins anew, also where something was only half typed. */
    begin: (version?: string) =>
      write((kept) => {
        if (!group || !version || kept.version === version) return kept
        for (const { code } of group.scales)
          openDraft(draftOf(code, kept.userId), lasting).discard()
        return { userId: kept.userId, version, scales: {} }
      }).catch(begun),
  }
}
