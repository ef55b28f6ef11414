/*
 * Sorts booths into the groups of a configuration by words in their titles. The result keeps the
 * configured order of `groups`.
 */
import type { BoothGrouping } from '@/config/meetings'
import type { AdvertItem } from '@/services/live/webcasts'

type BoothGroup = { name: string; picture?: string; booths: AdvertItem[] }

/** Groups the booths of a webcast by company, according to its entry in `config.boothGroupings`. */
export function groupBooths(
  { groups, rules, defaultGroup }: BoothGrouping,
  booths: AdvertItem[],
): BoothGroup[] {
  // Without booths not even the groups marked `isShownEmpty` appear.
  if (!booths.length) return []
  // The first rule whose text occurs in the title wins, so the order of `rules` matters.
  const groupOf = ({ resourceTitle = '' }: AdvertItem) =>
    rules.find(({ text }) => resourceTitle.includes(text))?.group ?? defaultGroup
  return groups
    .map(({ name, picture, isShownEmpty }) => ({
      name,
      picture,
      isShownEmpty,
      booths: booths.filter((booth) => groupOf(booth) === name),
    }))
    .filter(({ isShownEmpty, booths }) => isShownEmpty || booths.length)
}
