import { sendPhoneEvent } from '../realm'
import { isClosed, isIos } from '../system'
import { VideoPlayer } from '../views/video'

type State = 'active' | 'inactive' | 'background'

const home = document.createElement('div')
home.id = 'home'
if (isClosed) document.body.append(home)

/** In ms. Android requests the first screen before it lays out the window. */
const LAYOUT = 50

/** Whether the window is laid out, so that it can be measured. */
export let isWindowReady = !isClosed
let open = () => {}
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
/** A moment later: the players have told by then that they were paused. */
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

/** To the phone's home screen. A tap there opens the application again. */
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

/** Whether the phone itself asks something. On Android that is a screen of its own. */
export const setPermissionDialogOpen = (isAsking: boolean) => {
  isCovered = isAsking
  tell()
}

export const appStateModule = {
  getConstants: () => ({ initialAppState: told }),
  getCurrentAppState: (answer: (state: object) => void) => answer({ app_state: told }),
}
