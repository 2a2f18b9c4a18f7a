/** Loads the SDK on first use. Builds without its native part can't import the SDK. */
const loadSdk = async () => (await import('react-native-appsflyer')).default

/** The SDK that finds out which advertisement led the user to install the application. */
export const attributionSdk = {
  start: async (settings: { devKey: string; appId: string; isDebug: boolean }): Promise<void> => {
    await (await loadSdk()).initSdk(settings)
  },
  setCustomerUserId: async (userId: string): Promise<void> => (await loadSdk()).setCustomerUserId(userId),
  logEvent: async (name: string, values: object): Promise<void> => {
    await (await loadSdk()).logEvent(name, values)
  },
}
