import { activity } from './activity'
import { analysis } from './analysis'
import { auth } from './auth'
import { battleRoom } from './battleRoom'
import { common } from './common'
import { contribute } from './contribute'
import { course } from './course'
import { exam } from './exam'
import { fee } from './fee'
import { home } from './home'
import { hospital } from './hospital'
import { hotelOrder } from './hotelOrder'
import { live } from './live'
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
import { versions } from './versions'
import { vip } from './vip'

/** All routes of the platform. If a path matches several routes, the first one responds. */
export const routes = [
  activity,
  analysis,
  auth,
  battleRoom,
  common,
  contribute,
  course,
  exam,
  fee,
  home,
  hospital,
  hotelOrder,
  live,
  meet,
  order,
  plan,
  plus,
  questionnaire,
  recruit,
  rotation,
  schedule,
  science,
  task,
  user,
  versions,
  vip,
].flat()
