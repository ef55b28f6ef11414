import { answers } from '../answers'

export const plan = answers({})
