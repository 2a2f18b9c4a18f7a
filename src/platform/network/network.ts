import NetInfo from '@react-native-community/netinfo'

export interface ConnectionState {
  type: string
  isConnected: boolean | null
  isInternetReachable?: boolean | null
  /** On a mobile network, this object contains `cellularGeneration`, such as "4g". */
  details: object | null
}

export const fetchConnectionState = (): Promise<ConnectionState> => NetInfo.fetch()

/**
 * Calls the listener with each new connection state, on phones also with the current one. Returns a function to
 * unsubscribe.
 */
export const onConnectionChange = (listener: (state: ConnectionState) => void): (() => void) =>
  NetInfo.addEventListener(listener)
