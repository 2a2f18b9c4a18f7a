import { isIos, notifications } from '../system'
import { comeBack, cover, leave } from './app-state'
import { showQuestion } from './question'

let state = notifications
/** A phone asks once or twice. After that only its settings help. */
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
      cover(false)
      done()
    }
    cover(true)
    showQuestion({ title: 'Allow Tovra to send you notifications?' }, [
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

export const notificationPermissions = { getPermissionsAsync, requestPermissionsAsync }

/** The application's page in the phone's settings, with the one switch that it has here. */
export const openSettings = async () => {
  leave()
  const choose = (next: typeof state) => () => {
    state = next
    comeBack()
  }
  showQuestion({ title: 'Settings', message: 'Notifications of Tovra' }, [
    { text: 'Off', press: choose('refused') },
    { text: 'On', press: choose('allowed') },
  ])
}
