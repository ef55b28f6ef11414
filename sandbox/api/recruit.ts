import { answers } from '../answers'

export const recruit = answers({})
