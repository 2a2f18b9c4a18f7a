import NetInfo from '@react-native-community/netinfo'

export interface ConnectionState {
  type: string
  isConnected: boolean | null
  isInternetReachable?: boolean | null
  /** Holds `cellularGeneration` on a mobile network. */
  details: object | null
}

export const fetchConnectionState = (): Promise<ConnectionState> => NetInfo.fetch()

/** Calls the listener with every record that the phone delivers; the returned function ends that. */
export const onConnectionChange = (listener: (state: ConnectionState) => void): (() => void) =>
  NetInfo.addEventListener(listener)
