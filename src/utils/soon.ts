import { pause } from './pause'

const PATIENCE = 3000

/** For what a page opens without, too: the answer, or what stands in for it after three seconds. */
export const soon = <Value>(answer: Promise<Value>, otherwise: Value): Promise<Value> =>
  Promise.race([answer.catch(() => otherwise), pause(PATIENCE).then(() => otherwise)])
