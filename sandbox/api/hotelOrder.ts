import { answers } from '../answers'

export const hotelOrder = answers({})
