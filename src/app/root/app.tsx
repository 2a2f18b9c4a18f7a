import { useEffect } from 'react'
import { StyleSheet } from 'react-native'
import { Subscription } from 'rxjs'
import { Layers } from '@/components/layers/layers'
import { zIndex } from '@/components/totem-customization/scene-layout'
import { bootstrap } from '@/core/bootstrap'
import { loadCode } from '@/core/utilities/load-code'
import { useStream } from '@/hooks/use-stream'
import { NavigationRoot } from '@/navigation/navigation-root'
import { InAppNotification } from '@/notifications/in-app-notification'
import { GestureRoot } from '@/platform/gesture-root'
import { platformName } from '@/platform/platform-name'
import { whenIdle } from '@/platform/when-idle'
import { useBrandFonts } from '@/resources/fonts/use-brand-fonts'
import { UnityView } from '@/unity/view/unity-view'
import { AppLoadingScreen } from './loading-screen'
import { NavigationBarStrip } from './navigation-bar-strip'

/** The first screen has the processor and the connection to itself until it is drawn. */
const startServices = () => {
  const running = new Subscription()
  const start = async () => {
    const { AppServices } = await loadCode(() => import('../services/app-services'))
    if (!running.closed) running.add(AppServices.start())
  }
  running.add(whenIdle(start))
  return () => running.unsubscribe()
}

export const App = () => {
  const isInitialized = useStream(bootstrap.isInitialized$)
  const canDrawTexts = useBrandFonts()

  useEffect(() => (isInitialized ? startServices() : undefined), [isInitialized])

  return (
    <GestureRoot style={styles.root}>
      <AppLoadingScreen isInitialized={isInitialized} />
      {isInitialized && canDrawTexts && (
        <>
          <Layers style={styles.layers}>
            <NavigationRoot />
          </Layers>
          <InAppNotification />
          <UnityView />
        </>
      )}
      {platformName() === 'android' && <NavigationBarStrip />}
    </GestureRoot>
  )
}

const styles = StyleSheet.create({
  root: { flex: 1 },
  layers: { zIndex: zIndex.unityContainer + 1 },
})
