import { Storage } from './storage'

/** Nothing that collects data may run before she has agreed. */
export const hasAgreed = async () => !!(await Storage.getText('IS_AGREE').catch(() => ''))
