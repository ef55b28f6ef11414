// Playwright compiles only what its first process loads, and every journey starts the platform anew.
import '../sandbox/platform'
import { buildWeb } from '../scripts/web'
import { readSample } from '../src/config/settings'

/** The journeys see the code as it is now, on the local platform. */
export default async function setup() {
  Object.assign(process.env, readSample())
  await buildWeb()
}
