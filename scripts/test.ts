import { existsSync, readFileSync, rmSync } from 'node:fs'
import { readSample } from '../src/config/settings'
import { installChromium } from './chromium'
import { main, runAndShow } from './run'
import { buildWeb } from './web'

type Figures = { passed: number; failed: number }

const total: Figures = { passed: 0, failed: 0 }

/** Runs one step, and adds the results from its report. A step without a report counts as one test. */
async function step(command: string, report?: string, read?: (content: string) => Figures) {
  if (report) rmSync(report, { force: true })
  const succeeded = await runAndShow(command)
  const isReported = report && existsSync(report)
  const figures = isReported ? read?.(readFileSync(report, 'utf8')) : undefined
  total.passed += figures?.passed ?? Number(succeeded)
  // A step may also fail without a failed test, for example when it crashes.
  total.failed += figures?.failed || Number(!succeeded)
}

function readUnitTests(content: string) {
  const { numPassedTests, numFailedTests, numRuntimeErrorTestSuites } = JSON.parse(content)
  return { passed: numPassedTests, failed: numFailedTests + numRuntimeErrorTestSuites }
}

function readJourneys(content: string) {
  const { expected, flaky, unexpected } = JSON.parse(content).stats
  return { passed: expected + flaky, failed: unexpected }
}

main(async () => {
  // The tests need the local platform, even if `.env` names other servers.
  Object.assign(process.env, readSample())

  const prepared = Promise.allSettled([buildWeb({ isTreeShaken: true }), installChromium()])
  await step('npm run --silent check')
  // `nice` leaves the processor to the web build, because the browser tests have to wait for it.
  await step('nice jest --ci --json --outputFile=dist/jest.json', 'dist/jest.json', readUnitTests)

  const problems = (await prepared).flatMap((one) => (one.status === 'rejected' ? one.reason : []))
  for (const { message } of problems) console.error(message)
  if (problems.length) total.failed += problems.length
  else await step('playwright test', 'dist/journeys.json', readJourneys)

  console.log(`\n${total.passed} passed, ${total.failed} failed`)
  process.exitCode = total.failed ? 1 : 0
})
