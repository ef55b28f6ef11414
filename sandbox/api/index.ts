import { auth } from './auth'
import { common } from './common'
import { home } from './home'
import { questionnaire } from './questionnaire'
import { vip } from './vip'

/** Every answer of the platform. Where a path fits several, the first one counts. */
export const routes = [...auth, ...common, ...home, ...questionnaire, ...vip]
