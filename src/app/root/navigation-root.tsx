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

/**
 * Goes back when the user presses the phone's back key or the browser's back button. React Navigation itself only
 * handles the back key.
 */
const goBack = () => {
  const canGoBack = navigator.canGoBack?.() ?? false
  if (canGoBack) navigator.goBack?.()
  return canGoBack
}

/** Without this, browsers would show the tabs as links whose URLs contain all parameters, also secret ones. */
const noLinking = { enabled: false, prefixes: [] }

/**
 * Loads the code of the tabs and stacks for signed-in users. The code of most screens loads later. The navigation waits
 * for the tabs and stacks, because a link may open any tab.
 */
export const signedInStackLoader = createCodeLoader(
  async () => (await import('../stacks/signed-in-stack')).SignedInStack,
)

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
  // Links have to be handled first, because this removes them from the browser's URL. `onBackKey` then adds the URL to
  // the browser's history.
  useEffect(() => onBackKey(goBack), [])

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
