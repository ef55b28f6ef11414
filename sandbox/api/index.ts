import { activity } from './activity'
import { auth } from './auth'
import { common } from './common'
import { contribute } from './contribute'
import { course } from './course'
import { exam } from './exam'
import { home } from './home'
import { hospital } from './hospital'
import { live } from './live'
import { meet } from './meet'
import { plus } from './plus'
import { questionnaire } from './questionnaire'
import { science } from './science'
import { user } from './user'
import { vip } from './vip'

/** Every answer of the platform. Where a path fits several, the first one counts. */
export const routes = [
  activity,
  auth,
  common,
  contribute,
  course,
  exam,
  home,
  hospital,
  live,
  meet,
  plus,
  questionnaire,
  science,
  user,
  vip,
].flat()
