import { onBackKey } from '@/platform/touch/back-key'
import type * as native from './alert'
import { createHtmlElement } from './browser/create-html-element'

export type { AlertButton } from './alert'

const css = `
dialog.tovra-alert { border: 0; border-radius: 20px; padding: 24px; width: min(270px, 80vw); text-align: center;
  font: 400 15px/21px SFCompactDisplay-Regular, system-ui, sans-serif; color: #1d1b29; box-shadow: 0 12px 40px rgb(20 10 60 / 0.3) }
dialog.tovra-alert::backdrop { background: rgb(20 10 60 / 0.45) }
dialog.tovra-alert h2 { font: 400 17px/22px SFCompactDisplay-Bold, system-ui, sans-serif; margin: 0 0 6px }
dialog.tovra-alert p { margin: 0; white-space: pre-line }
dialog.tovra-alert div { display: flex; flex-wrap: wrap; gap: 8px; margin-top: 20px }
dialog.tovra-alert button { flex: 1 0 100px; min-height: 44px; border: 0; border-radius: 22px; cursor: pointer;
  font: 400 15px SFCompactDisplay-Semibold, system-ui, sans-serif; color: #fff; background: #6b2bf0 }
dialog.tovra-alert button[data-style=cancel] { color: #4a4658; background: #efedf5 }
dialog.tovra-alert button[data-style=destructive] { background: #d92c45 }`

/** Shows a dialog of our own, because browsers have no alert with custom buttons. */
export const showAlert: typeof native.showAlert = (title, message, buttons = [{ text: 'OK' }]) => {
  if (!document.getElementById('tovra-alert')) {
    document.head.append(createHtmlElement('style', { id: 'tovra-alert', textContent: css }))
  }
  const dialog = createHtmlElement('dialog', { className: 'tovra-alert' })
  dialog.setAttribute('role', 'alertdialog')
  dialog.setAttribute('aria-label', title)
  dialog.append(createHtmlElement('h2', { textContent: title }))
  if (message) dialog.append(createHtmlElement('p', { textContent: message }))

  const close = (button?: native.AlertButton) => {
    stopBackKey()
    dialog.close() // also moves the focus back to the previous element
    dialog.remove()
    button?.onPress?.()
  }
  const row = createHtmlElement('div')
  for (const button of buttons) {
    const choice = createHtmlElement('button', { textContent: button.text })
    choice.dataset.style = button.style ?? 'default'
    choice.addEventListener('click', () => close(button))
    row.append(choice)
  }
  dialog.append(row)
  /** Called when the user presses Escape or the back key. Presses the button of style "cancel", if there is one. */
  const cancel = () => {
    const button = buttons.find(({ style }) => style === 'cancel')
    if (button) close(button)
    return true
  }
  const stopBackKey = onBackKey(cancel)
  dialog.addEventListener('cancel', (event) => {
    event.preventDefault()
    cancel()
  })
  // Without this, the Escape key would also close a sheet behind the dialog.
  dialog.addEventListener('keydown', (event) => event.stopPropagation())
  document.body.append(dialog)
  dialog.showModal()
}
