import './start-up'
import { registerRootComponent } from 'expo'
import { ErrorBoundary } from '@/components/error-boundary/error-boundary'
import { useAreWindowInsetsKnown } from '@/platform/screen/window-insets'
import { App } from './root/app'
import { exceptionsHandler } from './start-up/exceptions-handler'

/** The code of `App` runs when it is first rendered. The theme reads the window's insets then, and never again. */
const GuardedApp = () => {
  const hasInsets = useAreWindowInsetsKnown()

  return <ErrorBoundary onError={(error) => exceptionsHandler(error, true)}>{hasInsets && <App />}</ErrorBoundary>
}

/** Colours, pictures and the like on one page. Production builds leave it out. */
const showOverview = async () => {
  const register = registerRootComponent // taken first: `import()` works once something of expo has been used
  register((await import('./overview/design-overview')).DesignOverview)
}

if (process.env.NODE_ENV !== 'production' && globalThis.location?.search === '?overview') showOverview()
else registerRootComponent(GuardedApp)
