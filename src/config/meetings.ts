import { json } from './formats'

/** How a webcast's booths are grouped by company. */
export type BoothGrouping = {
  /** In the order in which the page shows them. */
  groups: { name: string; picture?: string; isShownEmpty?: boolean }[]
  /** The first rule whose `text` is part of a booth's title decides the group of that booth. */
  rules: { text: string; group: string }[]
  defaultGroup: string
}

export const boothGroupings = json(
  'groupings by the id of a webcast, whose rules name groups that exist',
  {} as Record<string, BoothGrouping>,
  (groupings: Record<string, BoothGrouping>) =>
    Object.values(groupings).every(({ groups, rules, defaultGroup }) => {
      const used = [defaultGroup, ...rules.map(({ group }) => group)]
      return used.every((name) => groups.some((group) => group.name === name))
    }),
)

/** Meals and a hotel room, sold together to the guests of a meeting. */
type HotelOffer = {
  hotel: string
  address: string
  phone: string
  introduction: string
  /** What the price includes. */
  content: string
  price: number
}

export const hotelOffer = json(
  'an offer with texts and a price above 0',
  null,
  ({ price, ...texts }: HotelOffer) =>
    price > 0 &&
    [texts.hotel, texts.address, texts.phone, texts.introduction, texts.content].every(Boolean),
)
