import { hideKeyboard, isKeyboardOpen } from './fingers/keyboard'
import { leave } from './modules/app-state'
import { isQuestionOpen } from './modules/question'
import { emit } from './realm'
import { hasButtons, hasNotch, insets, isBare, isIos } from './system'

/** Android's. It puts the keyboard away first, and an open question leaves it nothing to do. */
const pressBack = () => {
  if (isQuestionOpen()) return
  if (isKeyboardOpen()) hideKeyboard()
  else emit('hardwareBackPress', { timeStamp: performance.now() })
}

const createBar = (edge: 'top' | 'bottom', ...names: string[]) => {
  const bar = document.createElement('div')
  bar.id = `${edge}-bar`
  bar.style.height = `${insets[edge]}px`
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
export const drawEdges = () => {
  if (!isIos) window.addEventListener('keydown', ({ key }) => key === 'Escape' && pressBack())
  if (isBare) return
  const [clock] = createBar('top', 'clock', ...(hasNotch ? ['notch'] : []))
  clock?.append('9:41')
  if (insets.bottom === 0) return
  const [first, second] = createBar('bottom', ...(hasButtons ? ['back-key', 'home-key', 'recent-key'] : ['home-key']))
  if (hasButtons) first?.addEventListener('click', pressBack)
  const homeKey = hasButtons ? second : first
  homeKey?.addEventListener('click', leave)
}
