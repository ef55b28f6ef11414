// Compiles the local platform once for all journeys: only this first process stores compiled code on the disk,
// where the processes of the journeys find it.
import '../sandbox/platform'
import { buildWeb } from '../scripts/web'
import { readSample } from '../src/config/settings'

/** Builds the web app for the local platform, so that the journeys test the current code. */
export default async function setup() {
  Object.assign(process.env, readSample())
  await buildWeb()
}
