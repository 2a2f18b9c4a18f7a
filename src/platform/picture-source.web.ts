import type * as native from './picture-source'
import { sendableHeaders } from './sendable-headers'

export const loadablePicture: typeof native.loadablePicture = (source) =>
  typeof source === 'object' && source && 'headers' in source && source.headers
    ? { ...source, headers: sendableHeaders({ ...source.headers }) }
    : source
