import { forbiddenHeaders } from './forbidden-headers'

/** The headers that have a value and that the platform lets the application set. */
export const getSendableHeaders = (headers: Record<string, string>): Record<string, string> =>
  Object.fromEntries(
    Object.entries(headers).filter(([name, value]) => value && !forbiddenHeaders.includes(name.toLowerCase())),
  )
