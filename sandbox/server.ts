import type { Options } from './platform'

export { people } from './data/people'
export { sampleLogin } from './users'

/** Starts the platform, for this computer only. It remembers what happens until it is closed. */
export const startSandbox = (options: Options) => {
  // The state lies in the modules: loaded anew, they begin with the sample data again.
  for (const file of Object.keys(require.cache)) {
    if (file.startsWith(__dirname)) delete require.cache[file]
  }
  const { startPlatform }: typeof import('./platform') = require('./platform')
  return startPlatform(options)
}
