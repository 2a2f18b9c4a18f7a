import { hideKeyboard, isKeyboardOpen } from './fingers/keyboard'
import { openHomeScreen } from './modules/app-state'
import { isSystemDialogOpen } from './modules/system-dialog'
import { sendPhoneEvent } from './realm'
import { hasButtons, hasNotch, isBare, isIos, systemBarInsets } from './system'

/** Android's. It puts the keyboard away first, and an open question leaves it nothing to do. */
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

/** The bars over the application, and what can be pressed there. */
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
