import { applicationState } from '@/platform/device/app-state'
import { platformName } from '@/platform/device/platform-name'
import { randomUUID } from '@/platform/device/random-uuid'
import { secureStore } from '@/platform/storage/secure-store'
import { whenIdle } from '@/platform/timing/when-idle'
import { record } from '../kits/browser/recorded-calls'
import type { PushListeners, PushNotification, PushNotificationData } from './push-data'
import type * as native from './pushes'

/** What "push" events carry. With the data alone a push has arrived; the rest says what the user did with it. */
interface PushDetail extends PushNotification {
  isTapped?: boolean
}

declare global {
  /** The notification that launched the application. */
  var launchPush: PushDetail | undefined
  interface WindowEventMap {
    push: CustomEvent<PushDetail>
  }
}

const TOKEN = 'push-token'
const RECONNECTION_PAUSE = 5000
let badge = 0

/** A phone's stays the same, too, as long as the application is installed. */
const loadToken = async () => {
  const token = (await secureStore.get(TOKEN)) ?? randomUUID()
  await secureStore.set(TOKEN, token)
  return token
}

const register = async ({ onRegister }: PushListeners, host: string) => {
  const token = await loadToken().catch(() => randomUUID())
  onRegister({ token })
  if (location.hostname === 'localhost') whenIdle(() => connect(`${token}@${platformName()}`, host))
}

const announce = (detail: PushDetail) => window.dispatchEvent(new CustomEvent('push', { detail }))

/** The browser's own notification, where the page may show one. */
const showInSystem = (title: string, body: string, data: PushNotificationData) => {
  if (globalThis.Notification?.permission !== 'granted') return
  try {
    const shown = new Notification(title, { body })
    shown.onclick = () => {
      window.focus()
      shown.close()
      announce({ data, isTapped: true })
    }
  } catch {
    // Android's browsers let only service workers show them.
  }
}

const hear = ({ isTapped, ...push }: PushDetail, { onAction, onBackgroundMessage, onNotification }: PushListeners) => {
  if (push.action) return onAction(push)
  if (isTapped) return onNotification(push)
  if (applicationState() === 'active') return
  const { title = '', text = '' } = push.data
  if (platformName() === 'android') void onBackgroundMessage({ data: push.data })
  else showInSystem(title, text, push.data)
}

/** The stand-in back end sends its pushes to the open pages. Any other one has no such socket. */
const connect = (address: string, host: string) => {
  const socket = new WebSocket(`ws://${host}/?address=${encodeURIComponent(address)}`)
  socket.onmessage = ({ data }) => announce({ data: JSON.parse(data) })
  socket.onopen = () => {
    socket.onclose = () => setTimeout(connect, RECONNECTION_PAUSE, address, host)
  }
}

export const pushes: typeof native.pushes = {
  start: (listeners, host) => {
    if (!globalThis.document) return
    window.addEventListener('push', ({ detail }) => hear(detail, listeners))
    if (globalThis.launchPush) hear({ ...globalThis.launchPush, isTapped: true }, listeners)
    void register(listeners, host)
  },
  show: async (notification) => {
    record('pushes', 'show', notification)
    showInSystem(notification.title, notification.message, notification.data)
  },
  getBadge: async () => badge,
  setBadge: async (count) => {
    badge = count
    record('pushes', 'setBadge', count)
  },
  clear: async () => {
    badge = 0
    record('pushes', 'clear')
  },
}
