import { hideKeyboard, isKeyboardOpen } from './fingers/keyboard'
import { openHomeScreen } from './modules/app-state'
import { isSystemDialogOpen } from './modules/system-dialog'
import { sendPhoneEvent } from './realm'
import { hasButtons, hasNotch, isBare, isIos, systemBarInsets } from './system'

/**
 * Called when the user presses Android's back button. Closes the keyboard, or sends the press to the application. Does
 * nothing if a dialog of the system is open.
 */
const pressBack = () => {
  if (isSystemDialogOpen()) return
  if (isKeyboardOpen()) hideKeyboard()
  else sendPhoneEvent('hardwareBackPress', { timeStamp: performance.now() })
}

const createBar = (edge: 'top' | 'bottom', ...names: string[]) => {
  const bar = document.createElement('div')
  bar.id = `${edge}-bar`
  bar.style.height = `${systemBarInsets[edge]}px`
  const parts = names.map((name) => {
    const part = document.createElement('i')
    part.id = name
    bar.append(part)
    return part
  })
  document.body.append(bar)
  return parts
}

/** Adds the system's bars with their buttons. On Android, the Escape key works as the back button, too. */
export const createSystemBars = () => {
  if (!isIos) window.addEventListener('keydown', ({ key }) => key === 'Escape' && pressBack())
  if (isBare) return
  const [clock] = createBar('top', 'clock', ...(hasNotch ? ['notch'] : []))
  clock?.append('9:41')
  if (systemBarInsets.bottom === 0) return
  const [first, second] = createBar('bottom', ...(hasButtons ? ['back-key', 'home-key', 'recent-key'] : ['home-key']))
  if (hasButtons) first?.addEventListener('click', pressBack)
  const homeKey = hasButtons ? second : first
  homeKey?.addEventListener('click', openHomeScreen)
}
