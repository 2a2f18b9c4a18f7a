import { Subject } from 'rxjs'
import type { PickedMedia } from './picked-media'

export interface CropRequest {
  uri: string
  /** Nothing when the user backs out. */
  answer: (photo?: PickedMedia) => void
  fail: (error: unknown) => void
}

export const cropRequests = new Subject<CropRequest>()

/** Lets the user choose the part of a photo that will fill the screen. */
export const cropPhoto = (uri: string) =>
  new Promise<PickedMedia | undefined>((answer, fail) => cropRequests.next({ uri, answer, fail }))
