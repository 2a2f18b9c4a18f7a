import { canLoadWithoutTap } from '@/api/media'
import type { MessageBody } from '../message-row-props'

/**
 * Returns the content of a message with a GIF. If the configuration lists GIF hosts, a GIF from an unknown host only
 * loads after a tap.
 */
export const createGifBody = (address: string): MessageBody =>
  !address || canLoadWithoutTap(address, true)
    ? { kind: 'gif', address }
    : { kind: 'photo', picture: { preview: '', addressAt: () => '' }, viewer: { _source: address } }
