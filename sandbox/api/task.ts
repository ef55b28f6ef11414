import { answers } from '../answers'

export const task = answers({})
