/**
 * Grades a score by the first lower bound it reaches, so the bounds must stay in descending order.
 */
const grades: [from: number, text: string][] = [
  [95, 'A.优秀'],
  [85, 'B.良好'],
  [80, 'C.合格'],
  [Number.NEGATIVE_INFINITY, 'D.不合格'],
]

export function gradeOf(score?: number | string): string {
  // NaN fails every comparison, even with negative infinity, so a text such as 缺考 ends in the dash
  // and not in the lowest grade.
  const points = score === undefined || score === '' ? Number.NaN : Number(score)
  return grades.find(([from]) => points >= from)?.[1] ?? '—'
}
