import type { SecretSettings } from './settings'

/** Anyone can read the web build, so it holds no secret: a relay on the server adds them. */
export const secrets: Partial<SecretSettings> = {}
