import { Alert } from 'react-native'
import { getApplicationState, onApplicationStateChange } from '@/platform/device/app-state'
import { platformName } from '@/platform/device/platform-name'

export interface AlertButton {
  text: string
  style?: 'default' | 'cancel' | 'destructive'
  onPress?: () => void
}

interface Question {
  title: string
  message?: string
  buttons: AlertButton[]
}

/** The first one stands on the screen, as far as there is one. */
const waiting: Question[] = []
let lastShown = 0

/** Also shows the first one anew, which may have got lost on the way to the background. */
const showFirst = () => {
  const [first] = waiting
  if (!first || getApplicationState() !== 'active') return
  const { title, message, buttons } = first
  lastShown += 1
  const shown = lastShown
  const answer = (button?: AlertButton) => {
    if (shown !== lastShown) return // the same one has taken its place
    waiting.shift()
    showFirst()
    button?.onPress?.()
  }
  const cancel = buttons.find(({ style }) => style === 'cancel')
  Alert.alert(
    title,
    message,
    buttons.map((button) => ({ ...button, onPress: () => answer(button) })),
    { cancelable: cancel !== undefined, onDismiss: () => answer(cancel) },
  )
}

/** Android loses an alert asked for in the background, and a second one ends the first without an answer. */
const showInTurn = (question: Question) => {
  waiting.push(question)
  if (waiting.length === 1) showFirst()
}
if (platformName() === 'android') onApplicationStateChange(showFirst)

/**
 * Asks or tells something that can't wait. Without buttons there is an "OK". Android's back key answers where a
 * "cancel" stands.
 */
export const showAlert = (title: string, message?: string, buttons: AlertButton[] = [{ text: 'OK' }]) => {
  if (platformName() === 'android') showInTurn({ title, message, buttons })
  else Alert.alert(title, message, buttons)
}
