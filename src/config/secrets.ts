/*
 * Parses the secrets from the environment; without the variable, the object is empty.
 */
import type { SecretSettings } from './settings'

export const secrets: Partial<SecretSettings> = JSON.parse(process.env.EXPO_PUBLIC_SECRETS ?? '{}')
