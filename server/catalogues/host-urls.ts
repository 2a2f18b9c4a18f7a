/** Where this back end is reached, with scheme: "http://api.localhost:4000". */
export interface HostUrls {
  api: string
  resources: string
}

/** The resource host the way the application writes it, with a final "/". */
export const getResourceHostUrl = ({ resources }: HostUrls) => (resources.endsWith('/') ? resources : `${resources}/`)
