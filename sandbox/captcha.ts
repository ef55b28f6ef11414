import { randomInt, randomUUID } from 'node:crypto'
import type { getCaptcha } from '@/services/common'
import { scenery } from './pictures'
import { Refusal, type Reply } from './routes'

const PIECE = 44
/** The outline of a puzzle piece. */
const SHAPE = 'M2 12h13a7 7 0 1 1 12 0h15v30H2v-9a7 7 0 1 0 0-11z'

/** The right place for the piece of each puzzle, by the puzzle's `nonceStr`. */
const targets = new Map<string, number>()

const asDataUrl = (svg: string) => `data:image/svg+xml,${encodeURIComponent(svg)}`

/** Draws a picture with a gap, and the piece that is missing there. */
export function drawCaptcha(width: number, height: number): Reply<typeof getCaptcha> {
  const x = randomInt(90, width - PIECE - 10)
  const y = randomInt(10, height - PIECE - 10)
  const picture = scenery(randomInt(6), width, height)
  const gap = `<path transform="translate(${x} ${y})" d="${SHAPE}"`
  const svg = (box: string, content: string) =>
    `<svg xmlns="http://www.w3.org/2000/svg" viewBox="${box}">${content}</svg>`

  const nonceStr = randomUUID()
  targets.set(nonceStr, x)
  return {
    canvasSrc: asDataUrl(
      svg(`0 0 ${width} ${height}`, `${picture}${gap} fill="#0008" stroke="#fffa"/>`),
    ),
    blockSrc: asDataUrl(
      svg(
        `${x} ${y} ${PIECE} ${PIECE}`,
        `<clipPath id="gap">${gap}/></clipPath><g clip-path="url(#gap)">${picture}</g>${gap} fill="none" stroke="#fff"/>`,
      ),
    ),
    blockWidth: PIECE,
    blockHeight: PIECE,
    blockTargetX: x,
    blockY: y,
    nonceStr,
  }
}

/** Throws unless the piece is in its place. Each puzzle can be tried only once. */
export function checkCaptcha(nonceStr: string, offset: number) {
  const target = targets.get(nonceStr)
  targets.delete(nonceStr)
  if (target === undefined || !(Math.abs(offset - target) <= 6)) {
    throw new Refusal('验证失败，请重新拖动滑块')
  }
}
