import { getApplicationState } from '@/platform/device/app-state'
import { platformName } from '@/platform/device/platform-name'
import { randomUUID } from '@/platform/device/random-uuid'
import { secureStore } from '@/platform/storage/secure-store'
import { whenIdle } from '@/platform/timing/when-idle'
import { recordNativeCall } from '../sdks/browser/recorded-calls'
import type { PushListeners, PushNotification, PushNotificationData } from './push-data'
import type * as native from './pushes'

/**
 * The details of a simulated "push" event. With `isTapped`, the user has tapped the notification. With `action`, the
 * user has replied. Otherwise, a push has arrived.
 */
interface PushDetail extends PushNotification {
  isTapped?: boolean
}

declare global {
  /** Tests set this push to simulate that a tap on its notification has launched the application. */
  var launchPush: PushDetail | undefined
  interface WindowEventMap {
    push: CustomEvent<PushDetail>
  }
}

const TOKEN = 'push-token'
const RECONNECTION_PAUSE = 5000
let badge = 0
let listening: PushListeners | undefined
let pushHost = ''

/** Resolves with the stored push token, or with null. Only `unregister` removes the token. */
const storedToken = () => secureStore.get(TOKEN).catch(() => null)
const newToken = async () => {
  const token = randomUUID()
  await secureStore.set(TOKEN, token).catch(() => {})
  return token
}

const announce = (detail: PushDetail) => window.dispatchEvent(new CustomEvent('push', { detail }))

/** Shows a notification of the browser, if the user has allowed notifications. */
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
    // On Android, some browsers don't let pages show notifications. The error is ignored.
  }
}

const hear = ({ isTapped, ...push }: PushDetail, { onAction, onBackgroundMessage, onNotification }: PushListeners) => {
  if (push.action) return onAction(push)
  if (isTapped) return onNotification(push)
  if (getApplicationState() === 'active') return
  const { title = '', text = '' } = push.data
  if (platformName() === 'android') void onBackgroundMessage({ data: push.data })
  else showInSystem(title, text, push.data)
}

let connected: string | null = null
let socket: WebSocket | undefined

/**
 * Receives pushes from the stand-in server, which simulates the real server. The real server doesn't send pushes to
 * browsers.
 */
const connect = (token: string) => {
  if (token !== connected) return
  const opened = new WebSocket(`ws://${pushHost}/?address=${encodeURIComponent(`${token}@${platformName()}`)}`)
  opened.onmessage = ({ data }) => announce({ data: JSON.parse(data) })
  opened.onopen = () => {
    opened.onclose = () => setTimeout(connect, RECONNECTION_PAUSE, token)
  }
  socket = opened
}

const listen = (token: string | null) => {
  if (token === connected || location.hostname !== 'localhost') return
  connected = token
  socket?.close()
  if (token) whenIdle(() => connect(token))
}

export const pushes: typeof native.pushes = {
  start: (listeners, host) => {
    if (!globalThis.document) return
    window.addEventListener('push', ({ detail }) => hear(detail, listeners))
    if (globalThis.launchPush) hear({ ...globalThis.launchPush, isTapped: true }, listeners)
    listening = listeners
    pushHost = host
    void storedToken().then(listen) // pushes can arrive at once, before the token is registered again
  },
  register: async () => {
    if (!listening) return
    const token = (await storedToken()) ?? (await newToken())
    listening.onRegister({ token })
    listen(token)
  },
  unregister: async () => {
    listen(null)
    await secureStore.remove(TOKEN)
  },
  show: async (notification) => {
    recordNativeCall('pushes', 'show', notification)
    showInSystem(notification.title, notification.message, notification.data)
  },
  hide: async (identifier) => recordNativeCall('pushes', 'hide', identifier),
  getBadge: async () => badge,
  setBadge: async (count) => {
    badge = count
    recordNativeCall('pushes', 'setBadge', count)
  },
  clear: async () => {
    badge = 0
    recordNativeCall('pushes', 'clear')
  },
}
