import { record } from '../kits/browser/recorded-calls'
import type * as native from './status-bar'

export const statusBar: typeof native.statusBar = {
  setContent: (content) => record('status-bar', 'setContent', content),
}
