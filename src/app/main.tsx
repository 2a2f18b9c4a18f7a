import './start-up'
import { registerRootComponent } from 'expo'
import { App } from './root/app'

// "?overview" shows colours, pictures and the like on one page. Production builds leave it out.
if (process.env.NODE_ENV !== 'production' && globalThis.location?.search === '?overview') {
  import('./overview/overview').then(({ Overview }) => registerRootComponent(Overview))
} else {
  registerRootComponent(App)
}
