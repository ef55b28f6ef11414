/*
 * Prints where the app runs and which sample people can sign in, leaving out those without an
 * `about` text.
 */
import { people, sampleLogin } from '../sandbox/server'

export const PORT = Number(process.env.PORT || 8080)

export function greet(site = `http://localhost:${PORT}`) {
  console.log(`Pelura runs on ${site}`)
  console.log(`Sign in with the password ${sampleLogin.password} and one of these phones:`)
  for (const { info, about } of people) {
    if (about) console.log(`  ${info.cellPhone}  ${info.userName}: ${about}`)
  }
}
