export type AdvertisingEvent =
  'purchase' | 'level-achieved' | 'fifth-message-sent' | 'totem-shared' | 'sign-in' | 'sign-up'

export type AdvertisingParameters = Record<string, unknown>

/**
 * The kit that tells an advertiser what its advertisements led to. Its maker has none for React Native, so builds have
 * none yet: it says that it hasn't started, and then nothing is handed to it.
 */
export const advertisingSdk = {
  /** Tells whether the kit has started. */
  start: async (_clientIds: string[]): Promise<boolean> => false,
  track: (_event: AdvertisingEvent, _parameters?: AdvertisingParameters): void => {},
}
