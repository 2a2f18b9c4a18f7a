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

/** The unanswered alerts on Android, oldest first. Only the oldest one is visible. */
const waiting: Question[] = []
let lastShown = 0

/**
 * Shows the oldest unanswered alert. When the application returns to the foreground, the alert is shown again, because
 * Android may have lost it.
 */
const showFirst = () => {
  const [first] = waiting
  if (!first || getApplicationState() !== 'active') return
  const { title, message, buttons } = first
  lastShown += 1
  const shown = lastShown
  const answer = (button?: AlertButton) => {
    if (shown !== lastShown) return // ignores the answer to an older copy of the same alert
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

/** Shows an alert when all earlier alerts are answered. If two alerts were open, Android would close the first one. */
const showInTurn = (question: Question) => {
  waiting.push(question)
  if (waiting.length === 1) showFirst()
}
if (platformName() === 'android') onApplicationStateChange(showFirst)

/** Shows a system alert, by default with an "OK" button. Android's back key presses the button of style "cancel". */
export const showAlert = (title: string, message?: string, buttons: AlertButton[] = [{ text: 'OK' }]) => {
  if (platformName() === 'android') showInTurn({ title, message, buttons })
  else Alert.alert(title, message, buttons)
}
