import { Storage } from './storage'

/** Nothing that collects data may run before the user has agreed to the privacy policy. */
export const hasAgreed = async () => !!(await Storage.getText('IS_AGREE').catch(() => ''))
