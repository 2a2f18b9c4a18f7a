import { isIos, notifications } from '../system'
import { openHomeScreen, reopenApplication, setPermissionDialogOpen } from './app-state'
import { showSystemDialog } from './system-dialog'

let state = notifications
/** How many more times the system asks for permission. After that, only the phone's settings can change the answer. */
let questions = isIos ? 1 : 2

const getPermissionsAsync = async () => ({
  status: { allowed: 'granted', refused: 'denied', undecided: 'undetermined' }[state],
  granted: state === 'allowed',
  canAskAgain: state !== 'refused',
  expires: 'never',
})

const ask = () =>
  new Promise<void>((done) => {
    const answer = (isAllowed: boolean) => () => {
      questions -= 1
      if (isAllowed) state = 'allowed'
      else if (questions === 0) state = 'refused'
      setPermissionDialogOpen(false)
      done()
    }
    setPermissionDialogOpen(true)
    showSystemDialog({ title: 'Allow Tovra to send you notifications?' }, [
      { text: 'Don’t allow', press: answer(false) },
      { text: 'Allow', press: answer(true) },
    ])
  })

let asking: Promise<void> | undefined
const requestPermissionsAsync = async () => {
  if (state === 'undecided') {
    asking ??= ask()
    await asking
    asking = undefined
  }
  return getPermissionsAsync()
}

export const notificationPermissionsModule = { getPermissionsAsync, requestPermissionsAsync }

/** Opens the phone's settings for the application. They contain only the switch for notifications. */
export const openPhoneSettings = async () => {
  openHomeScreen()
  const choose = (next: typeof state) => () => {
    state = next
    reopenApplication()
  }
  showSystemDialog({ title: 'Settings', message: 'Notifications of Tovra' }, [
    { text: 'Off', press: choose('refused') },
    { text: 'On', press: choose('allowed') },
  ])
}
