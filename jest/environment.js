const ReactNativeEnvironment = require('@react-native/jest-preset/jest/react-native-env.js')

const NETWORK = [
  'fetch Headers Request Response FormData Blob File',
  'URL URLSearchParams AbortController AbortSignal',
].flatMap((names) => names.split(' '))

/** Keeps Node's network functions before React Native replaces them. `setup.ts` restores them. */
module.exports = class extends ReactNativeEnvironment {
  constructor(config, context) {
    super(config, context)
    const { global } = this
    global.nodeNetwork = Object.fromEntries(
      NETWORK.map((name) => [name, { value: global[name], writable: true, configurable: true }]),
    )
  }
}
