import { answers } from '../answers'

export const order = answers({})
