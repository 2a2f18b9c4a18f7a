import type { LocalFile } from '../network/local-file'

/** A photo or video that the user has picked or taken, ready to be uploaded. */
export interface PickedMedia {
  /** The URI of the local file. */
  uri: string
  /** The MIME type of a photo, such as "image/png". Undefined for videos. */
  type?: string
  fileName?: string
  /** The size of the file in bytes. */
  fileSize?: number
  /** The width of the photo or video, divided by its height. */
  aspectRatio?: number
}

/** A file from the phone's camera or library. It hasn't been cropped or compressed yet. */
export interface ChosenFile {
  uri: string
  isVideo: boolean
  type?: string
  fileName?: string
  fileSize?: number
  /** The width in px. 0 if it is unknown. */
  width: number
  height: number
}

/** Thrown if a photo or video can't be picked for one of these reasons. If the user cancels, no error is thrown. */
export class MediaPickerError extends Error {
  constructor(
    readonly reason: 'storage-refused' | 'unreadable',
    cause?: unknown,
  ) {
    super(`Nothing could be picked: ${reason}`, { cause })
  }
}

/** Returns the file for an upload form. If the file has no name or type, its URI gives them. */
export const toLocalFile = ({ uri, type, fileName }: PickedMedia, kind: 'photo' | 'video'): LocalFile => {
  const lastSegment = uri.slice(uri.lastIndexOf('/') + 1) || kind
  const extension = lastSegment.slice(lastSegment.lastIndexOf('.') + 1).toLowerCase()
  return { name: fileName || lastSegment, uri, type: type || `${kind === 'photo' ? 'image' : 'video'}/${extension}` }
}
