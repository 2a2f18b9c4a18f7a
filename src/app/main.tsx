import './start-up'
import { registerRootComponent } from 'expo'
import { ErrorBoundary } from '@/components/error-boundary/error-boundary'
import { useAreWindowInsetsKnown } from '@/platform/screen/window-insets'
import { App } from './root/app'
import { exceptionsHandler } from './start-up/exceptions-handler'

/** Renders the application only when the window's insets are known, because the theme reads them just once. */
const GuardedApp = () => {
  const hasInsets = useAreWindowInsetsKnown()

  return <ErrorBoundary onError={(error) => exceptionsHandler(error, true)}>{hasInsets && <App />}</ErrorBoundary>
}

/** Renders the design overview in place of the application. Production builds don't include it. */
const showOverview = async () => {
  const register = registerRootComponent // loads Expo first, because `import()` only works after that
  register((await import('./overview/design-overview')).DesignOverview)
}

if (process.env.NODE_ENV !== 'production' && globalThis.location?.search === '?overview') showOverview()
else registerRootComponent(GuardedApp)
