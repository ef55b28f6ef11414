import type { CarrierListeners } from './carrierListeners'

/** A browser can't read the SIM card. */
export const prepareCarrier = async () => false
export const openCarrierPage = async () => {}
export const closeCarrierPage = () => {}
export const onCarrierAnswer = (_listeners: CarrierListeners) => () => {}
