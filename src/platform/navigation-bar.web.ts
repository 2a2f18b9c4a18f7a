import type * as native from './navigation-bar'
import { record } from './recorded-calls'

export const navigationBar: typeof native.navigationBar = {
  setButtons: async (buttons) => record('navigation-bar', 'setButtons', buttons),
}
