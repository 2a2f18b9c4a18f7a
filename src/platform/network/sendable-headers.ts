import { forbiddenHeaders } from './forbidden-headers'

/** Removes headers without a value, and headers that the platform doesn't let the application set. */
export const getSendableHeaders = (headers: Record<string, string>): Record<string, string> =>
  Object.fromEntries(
    Object.entries(headers).filter(([name, value]) => value && !forbiddenHeaders.includes(name.toLowerCase())),
  )
