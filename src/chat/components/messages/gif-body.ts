import { canLoadWithoutTap } from '@/api/media'
import type { MessageBody } from '../message-row-props'

/** An animated picture. One on a stranger's host looks like a photo that can't be loaded, and a tap opens it. */
export const createGifBody = (address: string): MessageBody =>
  !address || canLoadWithoutTap(address, true)
    ? { kind: 'gif', address }
    : { kind: 'photo', picture: { preview: '', addressAt: () => '' }, viewer: { _source: address } }
