import { recordNativeCall } from '../sdks/browser/recorded-calls'
import type * as native from './navigation-bar'

export const androidNavigationBar: typeof native.androidNavigationBar = {
  setButtons: async (buttons) => recordNativeCall('navigation-bar', 'setButtons', buttons),
}
