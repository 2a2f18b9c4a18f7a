import { useEffect } from 'react'
import { StyleSheet } from 'react-native'
import { filter, firstValueFrom, lastValueFrom, Subscription } from 'rxjs'
import { rememberTouch } from '@/components/touch/touches'
import { bootstrap } from '@/core/bootstrap'
import { runAfterFirstScreen, setFirstScreenPromise } from '@/core/first-screen'
import { importWithRetries } from '@/core/load-code'
import { useStream } from '@/hooks/use-stream'
import { Navigator } from '@/navigation/navigator'
import { SwipesRoutes } from '@/navigation/routes'
import { InAppNotification } from '@/notifications/in-app-notification'
import { platformName } from '@/platform/device/platform-name'
import { GestureRoot } from '@/platform/screen/gesture-root'
import { whenRendered } from '@/platform/timing/when-rendered'
import { useBrandFonts } from '@/resources/fonts/use-brand-fonts'
import { zIndex } from '@/resources/theme'
import { UnityView } from '@/unity/view/unity-view'
import { AppLoadingScreen } from './loading-screen'
import { NavigationBarBackground } from './navigation-bar-background'
import { NavigationRoot } from './navigation-root'
import { ScreenLayers } from './screen-layers'
import { TouchBlocker } from './touch-blocker'

/** Resolves when the first screen is rendered. In the feed, also waits for the first card and its picture, if any. */
const firstScreen = async () => {
  await firstValueFrom(Navigator.navigatorReady$.pipe(filter(Boolean)))
  if (Navigator.currentRoute === SwipesRoutes.Swipes) {
    const { firstCardLoaded$ } = await importWithRetries(() => import('../services/start-up-fetches/first-card'))
    await lastValueFrom(firstCardLoaded$, { defaultValue: undefined })
  }
  await new Promise<void>((drawn) => whenRendered(drawn))
}
setFirstScreenPromise(firstScreen())

const startServices = () => {
  const running = new Subscription()
  const start = async () => {
    const { AppServices } = await importWithRetries(() => import('../services/app-services'))
    if (!running.closed) running.add(AppServices.start())
  }
  running.add(runAfterFirstScreen(start))
  return () => running.unsubscribe()
}

export const App = () => {
  const isInitialized = useStream(bootstrap.isInitialized$)
  const canDrawTexts = useBrandFonts()

  useEffect(() => (isInitialized ? startServices() : undefined), [isInitialized])

  return (
    <GestureRoot onStartShouldSetResponderCapture={rememberTouch} style={styles.root}>
      <AppLoadingScreen isInitialized={isInitialized} />
      {isInitialized && canDrawTexts && (
        <>
          <ScreenLayers style={styles.layers}>
            <NavigationRoot />
          </ScreenLayers>
          <TouchBlocker zIndex={styles.layers.zIndex} />
          <InAppNotification />
          <UnityView />
        </>
      )}
      {platformName() === 'android' && <NavigationBarBackground />}
    </GestureRoot>
  )
}

const styles = StyleSheet.create({
  root: { flex: 1 },
  layers: { zIndex: zIndex.unityContainer + 1 },
})
