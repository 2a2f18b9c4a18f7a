import { appRealm, callReactNative, sendPhoneEvent } from '../realm'
import { screenMetrics } from '../system'
import { updateAllLayouts } from './layout'
import { rootViews } from './native-view'
import { createRootView } from './tree'

const APPLICATION = 1
const ERRORS = 11

const open = (component: string, rootTag: number) => {
  createRootView(rootTag)
  callReactNative('AppRegistry', 'runApplication', component, { rootTag, initialProps: {}, fabric: true })
}

export const openApplication = () => open('main', APPLICATION)

/** Updates the layout when the size of the screen changes, such as when the user folds the phone. */
window.addEventListener('resize', () => {
  const size = { width: innerWidth, height: innerHeight }
  Object.assign(screenMetrics, size)
  for (const root of rootViews.values()) Object.assign(root.layout, size)
  updateAllLayouts()
  sendPhoneEvent('didUpdateDimensions', { window: screenMetrics, screen: screenMetrics })
})

/** React Native's error screen, which covers the application. Only development builds open this screen. */
export const logBoxModule = {
  show: () => open('LogBox', ERRORS),
  hide: () => appRealm.RN$stopSurface(ERRORS),
}
