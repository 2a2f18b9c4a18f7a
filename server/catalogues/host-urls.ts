/** The URLs of the API host and the resource host, such as "http://api.localhost:4000". */
export interface HostUrls {
  api: string
  resources: string
}

/** Returns the URL of the resource host, always with a "/" at the end. */
export const getResourceHostUrl = ({ resources }: HostUrls) => (resources.endsWith('/') ? resources : `${resources}/`)
