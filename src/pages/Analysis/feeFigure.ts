import type { Figure } from './components/StatisticsCard'

const TEN_THOUSAND = 10_000

/** Fees over 10,000 yuan are shown in units of 10,000 (万元), with two decimals at most. */
export function feeFigure(money?: number): Figure {
  const title = '总收费'
  if (money === undefined || money <= TEN_THOUSAND) return { title, number: money, unit: '元' }
  // 10,050 / 10,000 * 100 is 100.49999999999999, which would be rounded down. 10,050 / 100 is exact.
  return { title, number: Math.round(money / 100) / 100, unit: '万元' }
}
