import type * as native from './camera'
import { element } from './html-element'

/** Phones' browsers open the front camera, the others let the user choose a file. */
const askForPhoto = () => element('input', { type: 'file', accept: 'image/*', capture: 'user' })

export const camera: typeof native.camera = {
  requestPermission: async () => true,

  takePhoto: () =>
    new Promise((resolve) => {
      const input = askForPhoto()
      input.addEventListener('cancel', () => resolve(undefined))
      input.addEventListener('change', () => {
        const file = input.files?.[0]
        resolve(file && { uri: URL.createObjectURL(file), type: file.type, fileName: file.name, fileSize: file.size })
      })
      input.click()
    }),
}
