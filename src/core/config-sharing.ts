let shared: Record<string, string> = {}

/** The URLs of the API and of the device-token service. */
export const ConfigSharing = {
  get map(): Readonly<Record<string, string>> {
    return shared
  },
  /** Adds URLs to `map`. If a name already exists, its URL is replaced. */
  setMap: (members: Record<string, string>) => {
    shared = { ...shared, ...members }
  },
}
