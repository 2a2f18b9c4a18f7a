import { forbiddenHeaders } from './forbidden-headers'
import type * as native from './picture-source'

const sendable = (headers: object) =>
  Object.fromEntries(
    Object.entries(headers).filter(([name, value]) => value && !forbiddenHeaders.includes(name.toLowerCase())),
  )

export const loadablePicture: typeof native.loadablePicture = (source) =>
  typeof source === 'object' && source && 'headers' in source && source.headers
    ? { ...source, headers: sendable(source.headers) }
    : source
