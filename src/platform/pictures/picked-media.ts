import type { LocalFile } from '../network/local-file'

/** A photo or video that the user has picked or taken. */
export interface PickedMedia {
  /** The address of the local file. */
  uri: string
  /** The MIME type. Pickers tell it of photos only. */
  type?: string
  fileName?: string
  /** In bytes. */
  fileSize?: number
  /** The width divided by the height. */
  aspectRatio?: number
}

/** A file as the phone's camera or library gives it. */
export interface ChosenFile {
  uri: string
  isVideo: boolean
  type?: string
  fileName?: string
  fileSize?: number
  /** 0 where the file doesn't tell. */
  width: number
  height: number
}

/** Why nothing was picked, although the user meant to. */
export class MediaPickerError extends Error {
  constructor(
    readonly reason: 'storage-refused' | 'unreadable',
    cause?: unknown,
  ) {
    super(`Nothing could be picked: ${reason}`, { cause })
  }
}

/** What a form says of the file. The address helps out where the picker told neither name nor type. */
export const toLocalFile = ({ uri, type, fileName }: PickedMedia, kind: 'photo' | 'video'): LocalFile => {
  const lastSegment = uri.slice(uri.lastIndexOf('/') + 1) || kind
  const extension = lastSegment.slice(lastSegment.lastIndexOf('.') + 1).toLowerCase()
  return { name: fileName || lastSegment, uri, type: type || `${kind === 'photo' ? 'image' : 'video'}/${extension}` }
}
