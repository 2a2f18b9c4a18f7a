import { appRealm, callReactNative } from './realm'
import { isIos } from './system'

/** The URL that the application's bundle was loaded from. */
export const bundleLocation = { address: `${location.origin}/phone.js` }

/** Runs the bundle without `document` and `location`, because phones don't have them. */
const run = (code: string, name: string) =>
  new appRealm.Function('document', 'location', `${code}\n//# sourceURL=${name}`)()

export const runBundle = async () => {
  const answer = await fetch('/phone.js')
  bundleLocation.address = answer.url
  const code = await answer.text()
  if (!answer.ok) throw new Error(code)
  run(code, bundleLocation.address)
}

/** Connects the application to the bundler's hot reloading, if the bundle is a development build. */
export const connectHotReloading = () => {
  const { searchParams, pathname, hostname, port } = new URL(bundleLocation.address)
  if (!searchParams.has('dev')) return
  Object.assign(appRealm, { __DEV__: true, __METRO_GLOBAL_PREFIX__: '', globalEvalWithSourceUrl: run })
  callReactNative('HMRClient', 'setup', isIos ? 'ios' : 'android', pathname.slice(1), hostname, port, true)
}
