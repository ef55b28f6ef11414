import { answers } from '../answers'

export const analysis = answers({})
