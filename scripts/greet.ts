import { people, sampleLogin } from '../sandbox/server'

export const PORT = Number(process.env.PORT || 8080)

export function greet(port: number) {
  console.log(`Pelura runs on http://localhost:${port}`)
  console.log(`Sign in with the password ${sampleLogin.password} and one of these phones:`)
  for (const { info, about } of people) {
    if (about) console.log(`  ${info.cellPhone}  ${info.userName}: ${about}`)
  }
}
