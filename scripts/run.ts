import { spawn } from 'node:child_process'

/** Stops the tools from looking for newer versions, sending usage data and opening windows. */
const QUIET = { EXPO_OFFLINE: '1', EXPO_NO_TELEMETRY: '1', EXPO_UNSTABLE_HEADLESS: '1' }

/** Runs a command, shows its output, and returns whether it succeeded. */
export function runAndShow(command: string): Promise<boolean> {
  const env = { ...process.env, ...QUIET }
  const child = spawn(command, { shell: true, stdio: 'inherit', env })
  return new Promise((resolve) => child.on('close', (code) => resolve(code === 0)))
}

/** Runs a command without showing its output. If it fails, the error contains the output. */
export async function run(command: string, cwd = '.') {
  const env = { ...process.env, ...QUIET, CI: '1' }
  const child = spawn(`${command} 2>&1`, { shell: true, cwd, env })
  const output: string[] = []
  child.stdout.setEncoding('utf8').on('data', (text) => output.push(text))
  const code = await new Promise((resolve) => child.on('close', resolve))
  if (code !== 0) throw new Error(`${output.join('')}\nFailed: ${command}`)
}

/** Runs a script. If it fails, only the error's message is shown. */
export function main(work: () => Promise<void>) {
  work().catch((error) => {
    if (error.code === 'EADDRINUSE') {
      console.error(`Port ${error.port} is in use. PORT=9000 before the command takes another one.`)
    } else console.error(error instanceof Error ? error.message : error)
    process.exit(1)
  })
}
