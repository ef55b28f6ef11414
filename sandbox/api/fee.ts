import { answers } from '../answers'

export const fee = answers({})
