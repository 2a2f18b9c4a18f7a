import { NavigationContainer } from '@react-navigation/native'
import { useEffect } from 'react'
import { onBackKey } from '@/platform/back-key'
import { startLinks } from './links/start-links'
import { type Container, navigationStateSubject, navigator, navigatorReadySubject } from './navigator'
import { navigationTheme } from './screen-options/navigation-theme'
import { RootStack } from './stacks/root-stack'

const keepHandle = (container: Container | null) => {
  if (container) Object.assign(navigator, container)
}

/** The library listens to the phone's key itself, but not to the browser's button. */
const goBack = () => {
  const canGoBack = navigator.canGoBack?.() ?? false
  if (canGoBack) navigator.goBack?.()
  return canGoBack
}

/** In the browser the library would write parameters, secrets among them, into the address bar. */
const noLinking = { enabled: false, prefixes: [] }

/** All screens, reachable through the navigator. */
export const NavigationRoot = () => {
  useEffect(() => () => navigatorReadySubject.next(false), [])
  useEffect(() => onBackKey(goBack), [])
  useEffect(startLinks, [])

  return (
    <NavigationContainer
      ref={keepHandle}
      theme={navigationTheme}
      linking={noLinking}
      documentTitle={{ enabled: false }}
      onStateChange={(state) => navigationStateSubject.next(state)}
      onReady={() => navigatorReadySubject.next(true)}
    >
      <RootStack />
    </NavigationContainer>
  )
}
