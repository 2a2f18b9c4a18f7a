import { emit } from './realm'

const home = document.createElement('div')
home.id = 'home'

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
  tell()
})

export const appState = {
  getConstants: () => ({ initialAppState: told }),
  getCurrentAppState: (answer: (state: object) => void) => answer({ app_state: told }),
}
