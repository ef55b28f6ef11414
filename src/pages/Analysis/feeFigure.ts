import type { Figure } from './components/StatisticsCard'

const TEN_THOUSAND = 10_000

/** More than ten thousand yuan count in ten-thousands, with two decimals at most. */
export function feeFigure(money?: number): Figure {
  const title = '总收费'
  if (money === undefined || money <= TEN_THOUSAND) return { title, number: money, unit: '元' }
  // Whole hundreds of yuan: halves of them are exact, where those of 1.005 aren't.
  return { title, number: Math.round(money / 100) / 100, unit: '万元' }
}
