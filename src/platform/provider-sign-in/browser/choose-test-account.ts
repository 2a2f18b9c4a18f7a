import { createHtmlElement } from '@/platform/dialogs/browser/create-html-element'

const people = ['Mia', 'Noah', 'Zoe']

const css = `
dialog.tovra-provider { border: 0; margin: auto auto 0; padding: 28px 24px 24px; width: min(390px, 100vw);
  max-width: none; box-sizing: border-box; border-radius: 24px 24px 0 0; color: #1d1b29; background: #fff;
  font: 400 15px/21px Inter, system-ui, sans-serif; box-shadow: 0 -12px 40px rgb(20 10 60 / 0.25) }
dialog.tovra-provider::backdrop { background: rgb(20 10 60 / 0.45) }
dialog.tovra-provider h2 { margin: 0; font-size: 20px; line-height: 26px }
dialog.tovra-provider p { margin: 4px 0 20px; color: #5d5870 }
dialog.tovra-provider button { display: flex; align-items: center; justify-content: center; width: 100%;
  min-height: 48px; margin-top: 8px; border: 0; border-radius: 14px; cursor: pointer; color: #4a4658;
  background: #efedf5; font: 600 16px Inter, system-ui, sans-serif }
dialog.tovra-provider button.person { justify-content: flex-start; gap: 12px; padding: 0 12px; color: #1d1b29 }
dialog.tovra-provider button.person::before { content: attr(data-initial); display: grid; place-items: center;
  width: 32px; height: 32px; border-radius: 16px; color: #fff; background: #6b2bf0 }
dialog.tovra-provider button.cancel { margin-top: 20px; background: none; box-shadow: inset 0 0 0 1px #dcd8e8 }
dialog.tovra-provider button.fail { color: #b3203a; background: none }`

/**
 * Simulates the sign-in dialog of a provider, such as Google. Resolves with the name of the test account that the user
 * chooses. Rejects if the user cancels or presses "Let it fail".
 */
export const chooseTestAccount = (provider: string) =>
  new Promise<string>((resolve, reject) => {
    const dialog = createHtmlElement('dialog', { className: 'tovra-provider' })
    dialog.setAttribute('aria-label', `Continue with ${provider}`)
    const button = (textContent: string, className: string, choose: () => void) => {
      const onclick = () => {
        dialog.remove()
        choose()
      }
      return createHtmlElement('button', { textContent, className, onclick })
    }
    const cancel = () => reject(new Error('Cancelled'))

    dialog.append(
      createHtmlElement('style', { textContent: css }),
      createHtmlElement('h2', { textContent: `Continue with ${provider}` }),
      createHtmlElement('p', { textContent: 'On a phone the real dialog opens here. Who are you today?' }),
      ...people.map((person) => {
        const choice = button(person, 'person', () => resolve(person.toLowerCase()))
        choice.dataset.initial = person.charAt(0)
        return choice
      }),
      button('Cancel', 'cancel', cancel),
      button('Let it fail', 'fail', () => reject(new Error(`${provider} can't be reached`))),
    )
    dialog.addEventListener('cancel', () => {
      dialog.remove()
      cancel()
    })
    document.body.append(dialog)
    dialog.showModal()
  })
