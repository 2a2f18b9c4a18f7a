import { expect, it, vi } from 'vitest'
import type { ApplicationState } from '@/platform/device/app-state'

interface Shown {
  title: string
  buttons: { text: string; onPress: () => void }[]
  onDismiss: () => void
}

/**
 * Simulates Android's alerts. Android shows one alert at a time, and none while the application is in the background.
 */
const phone = vi.hoisted(() => ({
  shown: undefined as Shown | undefined,
  state: 'active' as ApplicationState,
  tell: (_state: ApplicationState): void => {},
}))
vi.mock('react-native', () => ({
  Alert: {
    alert: (title: string, _: unknown, buttons: Shown['buttons'], { onDismiss }: Pick<Shown, 'onDismiss'>) => {
      const before = phone.shown
      phone.shown = phone.state === 'active' ? { title, buttons, onDismiss } : undefined
      before?.onDismiss()
    },
  },
}))
vi.mock('@/platform/device/platform-name', () => ({ platformName: () => 'android' }))
vi.mock('@/platform/device/app-state', () => ({
  getApplicationState: () => phone.state,
  onApplicationStateChange: (tell: typeof phone.tell) => Object.assign(phone, { tell }),
}))

const turn = (state: ApplicationState) => {
  phone.state = state
  phone.tell(state)
}
const press = (text: string) => {
  const { shown } = phone
  phone.shown = undefined
  shown?.buttons.find((button) => button.text === text)?.onPress()
}
const title = () => phone.shown?.title
const pressBackKey = () => {
  const { shown } = phone
  phone.shown = undefined
  shown?.onDismiss()
}

it('shows an alert only after the user has answered the previous one', async () => {
  const { showAlert } = await import('./alert.ts') // loads the phone version of this module
  const answers: string[] = []
  const ask = (title: string) =>
    showAlert(
      title,
      undefined,
      ['Cancel', 'Yes'].map((text) => ({
        text,
        style: text === 'Cancel' ? 'cancel' : 'default',
        onPress: () => answers.push(`${title} ${text}`),
      })),
    )

  ask('Leave?')
  ask('Delete?')
  turn('background')
  ask('Rate us?')
  expect(title()).toBe('Leave?')
  phone.shown = undefined // simulates that Android loses the alert in the background
  turn('active')
  press('Yes')
  expect(title()).toBe('Delete?')
  pressBackKey()
  press('Yes')

  expect(answers).toEqual(['Leave? Yes', 'Delete? Cancel', 'Rate us? Yes'])
  turn('background')
  showAlert('New version')
  expect(phone.shown).toBeUndefined()
  turn('active')
  expect(phone.shown).toMatchObject({ title: 'New version', buttons: [{ text: 'OK' }] })
})
