import { app, call } from './realm'
import { isIos } from './system'

/** Where the application's code came from. */
export const bundle = { address: `${location.origin}/phone.js` }

/** A phone has neither a document nor an address. */
const run = (code: string, name: string) => new app.Function('document', 'location', `${code}\n//# sourceURL=${name}`)()

export const runBundle = async () => {
  const answer = await fetch('/phone.js')
  bundle.address = answer.url
  const code = await answer.text()
  if (!answer.ok) throw new Error(code)
  run(code, bundle.address)
}

/** While somebody develops, the bundler sends what changes into the running application. */
export const followChanges = () => {
  const { searchParams, pathname, hostname, port } = new URL(bundle.address)
  if (!searchParams.has('dev')) return
  Object.assign(app, { __DEV__: true, __METRO_GLOBAL_PREFIX__: '', globalEvalWithSourceUrl: run })
  call('HMRClient', 'setup', isIos ? 'ios' : 'android', pathname.slice(1), hostname, port, true)
}
