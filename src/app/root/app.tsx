import { useEffect } from 'react'
import { StyleSheet } from 'react-native'
import { Subscription } from 'rxjs'
import { Layers } from '@/components/layers/layers'
import { bootstrap } from '@/core/bootstrap'
import { useStream } from '@/hooks'
import { NavigationRoot } from '@/navigation/navigation-root'
import { InAppNotification } from '@/notifications/in-app-notification'
import { GestureRoot } from '@/platform/gesture-root'
import { platformName } from '@/platform/platform-name'
import { whenDrawn } from '@/platform/when-drawn'
import { useBrandFonts } from '@/resources/fonts/use-brand-fonts'
import { zIndex } from '@/unity/scene-layout'
import { AppServices } from '../services/app-services'
import { AppLoadingScreen } from './loading-screen'
import { NavigationBarStrip } from './navigation-bar-strip'

export const App = () => {
  const isInitialized = useStream(bootstrap.isInitialized$)
  const canDrawTexts = useBrandFonts()

  useEffect(() => {
    if (!isInitialized) return
    const running = new Subscription()
    running.add(whenDrawn(() => running.add(AppServices.start()))) // the first screen goes first
    return () => running.unsubscribe()
  }, [isInitialized])

  return (
    <GestureRoot style={styles.root}>
      <AppLoadingScreen isInitialized={isInitialized} />
      {isInitialized && canDrawTexts && (
        <>
          <Layers style={styles.layers}>
            <NavigationRoot />
          </Layers>
          <InAppNotification />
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
