import { createHtmlElement } from '../dialogs/browser/create-html-element'
import type * as native from './media-picker'
import { type ChosenFile, MediaPickerError } from './picked-media'

export type { MediaKind } from './media-picker'

const accepted = { photo: 'image/*', video: 'video/*', any: 'image/*,video/*' }

const chooseFile = (properties: Partial<HTMLInputElement>) =>
  new Promise<File | undefined>((resolve) => {
    const input = createHtmlElement('input', { type: 'file', ...properties })
    input.addEventListener('cancel', () => resolve(undefined))
    input.addEventListener('change', () => resolve(input.files?.[0]))
    input.click()
  })

/** The width and height in px. Both are 0 if the browser can't show the file. */
const sizeOf = (uri: string, isVideo: boolean) =>
  new Promise<{ width: number; height: number }>((resolve) => {
    if (isVideo) {
      const video = createHtmlElement('video', { preload: 'metadata', src: uri })
      const tell = () => resolve({ width: video.videoWidth, height: video.videoHeight })
      video.addEventListener('loadedmetadata', tell)
      video.addEventListener('error', tell)
    } else {
      const image = createHtmlElement('img', { src: uri })
      const tell = () => resolve({ width: image.naturalWidth, height: image.naturalHeight })
      image.decode().then(tell, tell)
    }
  })

const read = async (choice: Promise<File | undefined>): Promise<ChosenFile | undefined> => {
  const file = await choice
  if (!file) return
  if (!/^(image|video)\//.test(file.type)) throw new MediaPickerError('unreadable')
  const uri = URL.createObjectURL(file)
  const isVideo = file.type.startsWith('video/')
  const { name: fileName, size: fileSize, type } = file
  return { uri, isVideo, type, fileName, fileSize, ...(await sizeOf(uri, isVideo)) }
}

export const mediaPicker: typeof native.mediaPicker = {
  requestCamera: async () => true,

  /** Opens the front camera on phones, and a file dialog on computers. */
  openCamera: (kind) => read(chooseFile({ accept: accepted[kind], capture: 'user' })),

  openLibrary: (kind) => read(chooseFile({ accept: accepted[kind] })),
}
