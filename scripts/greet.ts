import { sampleLogin } from '../sandbox/server'

export const PORT = Number(process.env.PORT || 8080)

export function greet(port: number) {
  console.log(`Pelura runs on http://localhost:${port}`)
  console.log(
    `Sign in with the phone ${sampleLogin.phone} and the password ${sampleLogin.password}`,
  )
}
