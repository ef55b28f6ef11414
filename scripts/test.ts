import { existsSync, readFileSync, rmSync } from 'node:fs'
import { readSample } from '../src/config/settings'
import { installChromium } from './chromium'
import { main, show } from './run'
import { buildWeb } from './web'

type Figures = { passed: number; failed: number }

const total: Figures = { passed: 0, failed: 0 }

/** Runs one step and adds up what its report says; a step without a report counts as one test. */
async function step(command: string, report?: string, read?: (content: string) => Figures) {
  if (report) rmSync(report, { force: true })
  const succeeded = await show(command)
  const isReported = report && existsSync(report)
  const figures = isReported ? read?.(readFileSync(report, 'utf8')) : undefined
  total.passed += figures?.passed ?? Number(succeeded)
  // A step that broke down has failed, even when none of its tests has.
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
  // The tests expect the local platform, whatever servers this checkout is set up for.
  Object.assign(process.env, readSample())

  const prepared = Promise.allSettled([buildWeb({ isShaken: true }), installChromium()])
  await step('npm run --silent check')
  // The journeys wait for the web build, which therefore has the cores first.
  await step('nice jest --ci --json --outputFile=dist/jest.json', 'dist/jest.json', readUnitTests)

  const problems = (await prepared).flatMap((one) => (one.status === 'rejected' ? one.reason : []))
  for (const { message } of problems) console.error(message)
  if (problems.length) total.failed += problems.length
  else await step('playwright test', 'dist/journeys.json', readJourneys)

  console.log(`\n${total.passed} passed, ${total.failed} failed`)
  process.exitCode = total.failed ? 1 : 0
})
