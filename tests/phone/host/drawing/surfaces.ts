import { app, call } from '../realm'
import { createRoot } from './tree'

const APPLICATION = 1
const ERRORS = 11

const open = (component: string, rootTag: number) => {
  createRoot(rootTag)
  call('AppRegistry', 'runApplication', component, { rootTag, initialProps: {}, fabric: true })
}

export const openApplication = () => open('main', APPLICATION)

/** React Native's page for errors, above the application. Only who develops ever sees it. */
export const logBox = {
  show: () => open('LogBox', ERRORS),
  hide: () => app.RN$stopSurface(ERRORS),
}
