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

/** For services that store nothing here. Their records stay in the screens that request them. */
const empty = (state: Record<string, never> = {}) => state

/**
 * Every visitor loads the code of all slices. A large service therefore has its slice in `index.ts`, and its
 * requests in files beside it, which load with their screens.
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
