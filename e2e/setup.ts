// Every journey loads the local platform again. Only this first process caches the compiled files.
import '../sandbox/platform'
import { buildWeb } from '../scripts/web'
import { readSample } from '../src/config/settings'

/** Builds the web app for the local platform, so that the journeys test the current code. */
export default async function setup() {
  Object.assign(process.env, readSample())
  await buildWeb()
}
