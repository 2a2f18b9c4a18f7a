import { StatusBar } from 'expo-status-bar'
import { useEffect } from 'react'
import { StyleSheet } from 'react-native'
import { GestureHandlerRootView } from 'react-native-gesture-handler'
import { bootstrap } from '@/core/bootstrap'
import { useStream } from '@/hooks/use-stream'
import { NavigationRoot } from '@/navigation/navigation-root'
import { useBrandFonts } from '@/resources/fonts/use-brand-fonts'
import { AppServices } from '../services/app-services'
import { AppLoadingScreen } from './loading-screen'

export const App = () => {
  const isInitialized = useStream(bootstrap.isInitialized$)
  const canDrawTexts = useBrandFonts()

  useEffect(() => {
    if (!isInitialized) return
    const services = AppServices.start()
    return () => services.unsubscribe()
  }, [isInitialized])

  return (
    <GestureHandlerRootView style={styles.root}>
      <StatusBar />
      <AppLoadingScreen isInitialized={isInitialized} />
      {isInitialized && canDrawTexts && <NavigationRoot />}
    </GestureHandlerRootView>
  )
}

const styles = StyleSheet.create({ root: { flex: 1 } })
