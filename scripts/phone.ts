import { execFileSync } from 'node:child_process'
import { mkdtempSync, readFileSync, rmSync } from 'node:fs'
import { networkInterfaces, tmpdir } from 'node:os'
import { join } from 'node:path'

/** The address at which phones in the same network find this computer. */
export function networkAddress(): string {
  const addresses = Object.values(networkInterfaces()).flatMap((one) => one ?? [])
  const found = addresses.find(({ internal, family }) => !internal && family === 'IPv4')
  if (!found) throw new Error('This computer is in no network that a phone could reach.')
  return found.address
}

/**
 * Creates a key and its certificate for one run. The sign-in needs encryption, which browsers only offer to
 * pages that were loaded over HTTPS.
 */
export function makeCertificate(address: string): string {
  const folder = mkdtempSync(join(tmpdir(), 'phone-'))
  const [key, certificate] = [join(folder, 'key.pem'), join(folder, 'certificate.pem')]
  try {
    const request = 'req -x509 -newkey rsa:2048 -nodes -days 30'.split(' ')
    const names = ['-subj', `/CN=${address}`, '-addext', `subjectAltName=IP:${address}`]
    const stdio = 'ignore'
    execFileSync('openssl', [...request, ...names, '-keyout', key, '-out', certificate], { stdio })
    return readFileSync(key, 'utf8') + readFileSync(certificate, 'utf8')
  } finally {
    rmSync(folder, { recursive: true })
  }
}
