import type * as native from './network'

export type { ConnectionState } from './network'

const connectionState = (): native.ConnectionState => {
  const isConnected = globalThis.navigator?.onLine ?? true
  return { type: isConnected ? 'unknown' : 'none', isConnected, isInternetReachable: isConnected, details: null }
}

export const fetchConnectionState: typeof native.fetchConnectionState = async () => connectionState()

export const onConnectionChange: typeof native.onConnectionChange = (listener) => {
  if (!globalThis.window) return () => {}
  const tell = () => listener(connectionState())
  window.addEventListener('online', tell)
  window.addEventListener('offline', tell)
  return () => {
    window.removeEventListener('online', tell)
    window.removeEventListener('offline', tell)
  }
}
