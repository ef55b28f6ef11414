// Every journey loads the local platform again. It is compiled here, because only this first process caches
// the result.
import '../sandbox/platform'
import { buildWeb } from '../scripts/web'
import { readSample } from '../src/config/settings'

/** Builds the web app for the local platform, so that the journeys test the current code. */
export default async function setup() {
  Object.assign(process.env, readSample())
  await buildWeb()
}
