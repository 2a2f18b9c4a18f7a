import { NavigationContainer } from '@react-navigation/native'
import { type ComponentType, useEffect } from 'react'
import { LoadingView } from '@/components/loading-view/loading-view'
import { createCodeLoader, preloadCodeWhenIdle } from '@/core/load-code'
import { useCurrentUserId } from '@/hooks/current-user'
import { useStream } from '@/hooks/use-stream'
import { handleLinks } from '@/navigation/links/handle-links'
import { useDynamicLinking } from '@/navigation/links/use-dynamic-linking'
import { type NavigationRef, navigationStateSubject, navigator, navigatorReadySubject } from '@/navigation/navigator'
import { navigationTheme } from '@/navigation/screen-options/navigation-theme'
import { onBackKey } from '@/platform/touch/back-key'
import { VisitorStack } from '../stacks/visitor-stack'

const keepHandle = (container: NavigationRef | null) => {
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

/** Links lead right into the tabs, so these load as a whole before anybody can move between screens. */
export const signedInStackLoader = createCodeLoader(
  async () => (await import('../stacks/signed-in-stack')).SignedInStack,
)

/** All screens, reachable through the navigator: one set for visitors, another one for people who are signed in. */
export const NavigationRoot = () => {
  const isSignedIn = useCurrentUserId() !== ''
  const SignedInStack = useStream(signedInStackLoader.code$)

  useEffect(
    () => void (isSignedIn ? signedInStackLoader.load() : preloadCodeWhenIdle([signedInStackLoader.load])),
    [isSignedIn],
  )

  if (!isSignedIn) return <Navigation Screens={VisitorStack} />
  return SignedInStack ? <Navigation Screens={SignedInStack} /> : <LoadingView />
}

const Navigation = ({ Screens }: { Screens: ComponentType }) => {
  useEffect(() => () => navigatorReadySubject.next(false), [])
  useDynamicLinking()
  useEffect(handleLinks, [])
  useEffect(() => onBackKey(goBack), []) // in a browser, once the links have been taken from the address bar

  return (
    <NavigationContainer
      ref={keepHandle}
      theme={navigationTheme}
      linking={noLinking}
      documentTitle={{ enabled: false }}
      onStateChange={(state) => navigationStateSubject.next(state)}
      onReady={() => navigatorReadySubject.next(true)}
    >
      <Screens />
    </NavigationContainer>
  )
}
