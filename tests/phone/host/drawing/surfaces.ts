import { app, call, emit } from '../realm'
import { metrics } from '../system'
import { roots } from './family'
import { layOutAll } from './layout'
import { createRoot } from './tree'

const APPLICATION = 1
const ERRORS = 11

const open = (component: string, rootTag: number) => {
  createRoot(rootTag)
  call('AppRegistry', 'runApplication', component, { rootTag, initialProps: {}, fabric: true })
}

export const openApplication = () => open('main', APPLICATION)

/** Whoever folds a phone goes on with another screen. */
window.addEventListener('resize', () => {
  const size = { width: innerWidth, height: innerHeight }
  Object.assign(metrics, size)
  for (const root of roots.values()) Object.assign(root.layout, size)
  layOutAll()
  emit('didUpdateDimensions', { window: metrics, screen: metrics })
})

/** React Native's page for errors, above the application. Only who develops ever sees it. */
export const logBox = {
  show: () => open('LogBox', ERRORS),
  hide: () => app.RN$stopSurface(ERRORS),
}
