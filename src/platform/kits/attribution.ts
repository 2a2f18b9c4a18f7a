/** Builds without the native part fail when the kit is loaded, so it loads on first use. */
const loadKit = async () => (await import('react-native-appsflyer')).default

/** The service that finds out which advertisement an installation came from. */
export const attributionSdk = {
  start: async (settings: { devKey: string; appId: string; isDebug: boolean }): Promise<void> => {
    await (await loadKit()).initSdk(settings)
  },
  setCustomerUserId: async (userId: string): Promise<void> => (await loadKit()).setCustomerUserId(userId),
  logEvent: async (name: string, values: object): Promise<void> => {
    await (await loadKit()).logEvent(name, values)
  },
}
