import { recordNativeCall } from '../sdks/browser/recorded-calls'
import type * as native from './status-bar'

export const statusBar: typeof native.statusBar = {
  setContent: (content) => recordNativeCall('status-bar', 'setContent', content),
}
