export type AdvertisingEvent =
  'purchase' | 'level-achieved' | 'fifth-message-sent' | 'totem-shared' | 'sign-in' | 'sign-up'

export type AdvertisingParameters = Record<string, unknown>

/**
 * Reports purchases, sign-ins and similar events to an advertising network. The network has no SDK for React Native, so
 * this does nothing on phones.
 */
export const advertisingSdk = {
  /** Resolves with true if the SDK has started. */
  start: async (_clientIds: string[]): Promise<boolean> => false,
  track: (_event: AdvertisingEvent, _parameters?: AdvertisingParameters): void => {},
}
