import { emit } from '../realm'
import { isClosed } from '../system'

const home = document.createElement('div')
home.id = 'home'
if (isClosed) document.body.append(home)

/** Before that there is no window that could be measured. */
export let hasWindow = !isClosed
let open = () => {}
export const opened = new Promise<void>((resolve) => {
  open = resolve
  if (hasWindow) open()
})

const current = () => (home.isConnected || document.hidden ? 'background' : 'active')

let told = current()
const tell = () => {
  if (current() === told) return
  told = current()
  emit('appStateDidChange', { app_state: told })
}
document.addEventListener('visibilitychange', tell)

/** To the phone's home screen. A tap there opens the application again. */
export const leave = () => {
  document.body.append(home)
  tell()
}
home.addEventListener('click', () => {
  home.remove()
  hasWindow = true
  tell()
  open()
})

export const appState = {
  getConstants: () => ({ initialAppState: told }),
  getCurrentAppState: (answer: (state: object) => void) => answer({ app_state: told }),
}
