import { activity } from './activity'
import { auth } from './auth'
import { course } from './course'
import { home } from './home'
import { live } from './live'
import { location } from './location'
import { meet } from './meet'
import { order } from './order'
import { plan } from './plan'
import { plus } from './plus'
import { schedule } from './schedule'
import { vip } from './vip'

/** Keeps nothing: what these requests bring belongs to the screen that asks. */
const empty = (state: Record<string, never> = {}) => state

/**
 * Every slice of the store, by its name. What a slice keeps is part of what every visitor loads: in a
 * large one it stands in an `index.ts` of its own, and the requests beside it come with their screens.
 * A record that no other feature reads stays with its screen altogether.
 */
export const slices = {
  form: empty,
  ai: empty,
  auth,
  home,
  vip,
  live,
  meet,
  user: empty,
  course,
  common: empty,
  science: empty,
  contribute: empty,
  order,
  exam: empty,
  hospital: empty,
  hotelOrder: empty,
  plus,
  rotation: empty,
  schedule,
  analysis: empty,
  plan,
  questionnaire: empty,
  recruit: empty,
  task: empty,
  activity,
  fee: empty,
  location,
}

type Slices = typeof slices

export type State = { [Name in keyof Slices]: ReturnType<Slices[Name]> }
