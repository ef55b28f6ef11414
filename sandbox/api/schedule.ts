import { answers } from '../answers'

export const schedule = answers({})
