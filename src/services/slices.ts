import { activity } from './activity'
import { ai } from './ai'
import { analysis } from './analysis'
import { auth } from './auth'
import { common } from './common'
import { contribute } from './contribute'
import { course } from './course'
import { exam } from './exam'
import { fee } from './fee'
import { home } from './home'
import { hospital } from './hospital'
import { hotelOrder } from './hotelOrder'
import { live } from './live'
import { location } from './location'
import { meet } from './meet'
import { order } from './order'
import { plan } from './plan'
import { plus } from './plus'
import { questionnaire } from './questionnaire'
import { recruit } from './recruit'
import { rotation } from './rotation'
import { schedule } from './schedule'
import { science } from './science'
import { task } from './task'
import { user } from './user'
import { vip } from './vip'

/** Kept for forms whose values several screens share; so far each form keeps its own. */
const form = (state: Record<string, never> = {}) => state

/** Every slice of the store, by its name. */
export const slices = {
  form,
  ai,
  auth,
  home,
  vip,
  fee,
  location,
  live,
  user,
  meet,
  course,
  order,
  common,
  science,
  contribute,
  plus,
  exam,
  hospital,
  hotelOrder,
  rotation,
  schedule,
  analysis,
  plan,
  questionnaire,
  recruit,
  task,
  activity,
}

type Slices = typeof slices

export type State = { [Name in keyof Slices]: ReturnType<Slices[Name]> }
