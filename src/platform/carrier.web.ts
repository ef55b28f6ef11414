import type { CarrierAnswers } from './carrierAnswers'

/** A browser reaches no SIM card. */
export const prepareCarrier = async () => false
export const openCarrierPage = async () => {}
export const closeCarrierPage = () => {}
export const onCarrierAnswer = (_answers: CarrierAnswers) => () => {}
