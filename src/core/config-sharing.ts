let shared: Record<string, string> = {}

/** The hosts in use, for code outside the application such as a notification extension. */
export const ConfigSharing = {
  get map(): Readonly<Record<string, string>> {
    return shared
  },
  /** Lays the given members over the present ones. */
  setMap: (members: Record<string, string>) => {
    shared = { ...shared, ...members }
  },
}
