import { Platform } from 'react-native'
import { Storage } from '@/platform/storage'

/** A phone number that has signed in on this device, with the digest of its password. */
export type RememberedAccount = { value: string; label: string; password: string }

const KEY = 'CACHE_USER_LOGIN'

/** The account that signed in last comes first. */
export async function readAccounts(): Promise<RememberedAccount[]> {
  const stored = await Storage.get(KEY, { crypt: true }).catch(() => undefined)
  return Array.isArray(stored) ? stored : []
}

async function change(edit: (accounts: RememberedAccount[]) => RememberedAccount[]) {
  const accounts = edit(await readAccounts())
  await Storage.save(KEY, accounts, { crypt: true })
  return accounts
}

/** `password` is the digest of the password. Without it, the account is forgotten. */
export const rememberAccount = (phone: string, password?: string) =>
  change((accounts) => {
    // Several nurses may share a browser: it only remembers the last account.
    const others = Platform.OS === 'web' ? [] : accounts.filter(({ value }) => value !== phone)
    return password ? [{ value: phone, label: phone, password }, ...others] : others
  })

export const updateAccount = (phone: string, changes: Partial<RememberedAccount>) =>
  change((accounts) =>
    accounts.map((account) => (account.value === phone ? { ...account, ...changes } : account)),
  )
