import { Platform } from 'react-native'
import { Storage } from '@/platform/storage'

/** A phone that signed in here, ready to be chosen, with the digest of its password. */
export type RememberedAccount = { value: string; label: string; password: string }

const KEY = 'CACHE_USER_LOGIN'

/** The last one first. */
export async function readAccounts(): Promise<RememberedAccount[]> {
  const stored = await Storage.get(KEY, { crypt: true }).catch(() => undefined)
  return Array.isArray(stored) ? stored : []
}

async function change(edit: (accounts: RememberedAccount[]) => RememberedAccount[]) {
  const accounts = edit(await readAccounts())
  await Storage.save(KEY, accounts, { crypt: true })
  return accounts
}

/** Remembers a phone by the digest of its password; without one, forgets it. */
export const rememberAccount = (phone: string, password?: string) =>
  change((accounts) => {
    // Several nurses share a browser: it knows the last one at most.
    const others = Platform.OS === 'web' ? [] : accounts.filter(({ value }) => value !== phone)
    return password ? [{ value: phone, label: phone, password }, ...others] : others
  })

/** Keeps up with a phone or a password that has changed. */
export const updateAccount = (phone: string, changes: Partial<RememberedAccount>) =>
  change((accounts) =>
    accounts.map((account) => (account.value === phone ? { ...account, ...changes } : account)),
  )
