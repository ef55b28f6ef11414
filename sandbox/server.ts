import type { Options } from './platform'

export { people } from './data/people'
export { sampleLogin } from './users'

/** Starts the local platform. It keeps all changes of its data until it is closed. */
export const startSandbox = (options: Options) => {
  // The modules hold the data. Loading them again restores the sample data.
  for (const file of Object.keys(require.cache)) {
    if (file.startsWith(__dirname)) delete require.cache[file]
  }
  const { startPlatform }: typeof import('./platform') = require('./platform')
  return startPlatform(options)
}
