/*
 * Builds the web app, then serves it with the sandbox on PORT. If PHONE is set, it does so with a
 * new certificate for this computer's network address.
 */
import { startSandbox } from '../sandbox/server'
import { greet, PORT } from './greet'
import { makeCertificate, networkAddress } from './phone'
import { main } from './run'
import { buildWeb, WEB_ROOT } from './web'

main(async () => {
  await buildWeb()
  const address = process.env.PHONE && networkAddress()
  const certificate = address && makeCertificate(address)
  await startSandbox({ port: PORT, webRoot: WEB_ROOT, certificate })
  greet(address ? `https://${address}:${PORT}` : undefined)
  if (address) console.log('A phone warns of the certificate, which was made just now. Go on.')
})
