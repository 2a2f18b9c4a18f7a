import { Subject } from 'rxjs'
import type { PickedMedia } from './picked-media'

export interface CropRequest {
  uri: string
  /** Called with the cropped photo, or with undefined if the user cancels. */
  answer: (photo?: PickedMedia) => void
  fail: (error: unknown) => void
}

export const cropRequests = new Subject<CropRequest>()

/** Lets the user crop a photo to the proportions of full-screen photos. Resolves with undefined if the user cancels. */
export const cropPhoto = (uri: string) =>
  new Promise<PickedMedia | undefined>((answer, fail) => cropRequests.next({ uri, answer, fail }))
