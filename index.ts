/*
 * Runs the shared platform code before `App` loads, then registers `App` as root.
 */
import { registerRootComponent } from 'expo'
import './src/platform/sharedCode'
import { App } from './src/App'

registerRootComponent(App)
