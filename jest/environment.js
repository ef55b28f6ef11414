const ReactNativeEnvironment = require('@react-native/jest-preset/jest/react-native-env.js')

const NETWORK = [
  'fetch Headers Request Response FormData Blob File',
  'URL URLSearchParams AbortController AbortSignal',
].flatMap((names) => names.split(' '))

/** Sets Node's network functions aside before React Native replaces them; `setup.ts` puts them back. */
module.exports = class extends ReactNativeEnvironment {
  constructor(config, context) {
    super(config, context)
    const { global } = this
    global.nodeNetwork = Object.fromEntries(
      NETWORK.map((name) => [name, { value: global[name], writable: true, configurable: true }]),
    )
  }
}
