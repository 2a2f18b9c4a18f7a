import { record } from '../kits/browser/recorded-calls'
import type * as native from './navigation-bar'

export const navigationBar: typeof native.navigationBar = {
  setButtons: async (buttons) => record('navigation-bar', 'setButtons', buttons),
}
