import { showAlert } from '@/platform/dialogs/alert'
import type * as native from './tracking-permission'

export type { TrackingPermission } from './tracking-permission'

const chosen = new URLSearchParams(globalThis.location?.search).get('tracking')

/**
 * Browsers don't ask for this permission, so it counts as granted. For tests, `?tracking=ask` or `?tracking=refused` in
 * the page's URL simulates an iPhone.
 */
let state: native.TrackingPermission = chosen === 'ask' ? 'undecided' : chosen === 'refused' ? 'refused' : 'granted'

export const trackingPermission: typeof native.trackingPermission = {
  systemVersion: () => 18,
  check: async () => state,
  request: () =>
    new Promise((answer) => {
      const choose = (choice: native.TrackingPermission) => () => {
        state = choice
        answer(choice)
      }
      showAlert('Allow “Tovra” to track your activity across other companies’ apps and websites?', '', [
        { text: 'Ask App Not to Track', style: 'cancel', onPress: choose('refused') },
        { text: 'Allow', onPress: choose('granted') },
      ])
    }),
}
