import './start-up'
import { registerRootComponent } from 'expo'
import { App } from './root/app'

/** Colours, pictures and the like on one page. Production builds leave it out. */
const showOverview = async () => {
  const register = registerRootComponent // taken first: `import()` works once something of expo has been used
  register((await import('./overview/overview')).Overview)
}

if (process.env.NODE_ENV !== 'production' && globalThis.location?.search === '?overview') showOverview()
else registerRootComponent(App)
