import { sendPhoneEvent } from '../realm'
import { isClosed, isIos } from '../system'
import { VideoPlayer } from '../views/video'

type State = 'active' | 'inactive' | 'background'

const home = document.createElement('div')
home.id = 'home'
if (isClosed) document.body.append(home)

/**
 * In ms. After a launch in the background, the application's window gets its layout this long after the user opens it.
 */
const LAYOUT = 50

/** Whether the application's window has its layout, and can be measured. */
export let isWindowReady = !isClosed
let open = () => {}
/** Resolves when the user opens the application. If it is already open, resolves at once. */
export const whenApplicationOpens = new Promise<void>((resolve) => {
  open = resolve
  if (isWindowReady) open()
})

let isCovered = false
const current = (): State => {
  if (home.isConnected || document.hidden) return 'background'
  if (isCovered) return isIos ? 'inactive' : 'background'
  return 'active'
}

export const isInForeground = () => current() === 'active'

let told = current()
/** Sends the application's state a moment later, so that video players can first report that they were paused. */
const say = (state: State) => {
  told = state
  setTimeout(sendPhoneEvent, 0, 'appStateDidChange', { app_state: state })
}
const tell = () => {
  const state = current()
  if (state === told) return
  if (isIos && told === 'active' && state === 'background') say('inactive')
  if (state === 'background') VideoPlayer.pauseAll()
  say(state)
}
document.addEventListener('visibilitychange', tell)

/** Opens the phone's home screen. A tap on the home screen opens the application again. */
export const openHomeScreen = () => {
  document.body.append(home)
  tell()
}
export const reopenApplication = () => {
  home.remove()
  tell()
  open()
  setTimeout(() => {
    isWindowReady = true
  }, LAYOUT)
}
home.addEventListener('click', reopenApplication)

/**
 * Call this when a dialog for a permission opens or closes. On Android, the application is in the background while the
 * dialog is open.
 */
export const setPermissionDialogOpen = (isAsking: boolean) => {
  isCovered = isAsking
  tell()
}

export const appStateModule = {
  getConstants: () => ({ initialAppState: told }),
  getCurrentAppState: (answer: (state: object) => void) => answer({ app_state: told }),
}
