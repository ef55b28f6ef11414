import { startSandbox } from '../sandbox/server'
import { greet, PORT } from './greet'
import { main } from './run'
import { buildWeb, WEB_ROOT } from './web'

main(async () => {
  await buildWeb()
  await startSandbox({ port: PORT, webRoot: WEB_ROOT })
  greet(PORT)
})
