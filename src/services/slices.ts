import { ai } from './ai'
import { auth } from './auth'
import { fee } from './fee'
import { home } from './home'
import { location } from './location'
import { vip } from './vip'

/** Kept for forms whose values several screens share; so far each form keeps its own. */
const form = (state: Record<string, never> = {}) => state

/** Every slice of the store, by its name. */
export const slices = { form, ai, auth, home, vip, fee, location }

type Slices = typeof slices

export type State = { [Name in keyof Slices]: ReturnType<Slices[Name]> }
