import { answers } from '../answers'

export const rotation = answers({})
