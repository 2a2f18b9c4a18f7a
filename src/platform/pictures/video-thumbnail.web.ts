import { createHtmlElement } from '../dialogs/browser/create-html-element'
import type * as native from './video-thumbnail'

export type { Thumbnail } from './video-thumbnail'

const once = (target: HTMLVideoElement, name: string) =>
  new Promise((resolve, reject) => {
    target.addEventListener(name, resolve, { once: true })
    target.addEventListener('error', () => reject(target.error), { once: true })
  })

export const VideoThumbnail: typeof native.VideoThumbnail = {
  generateThumbnailFor: async (uri) => {
    const video = createHtmlElement('video', { muted: true, preload: 'auto', src: uri })
    await once(video, 'loadeddata')
    const sought = once(video, 'seeked')
    video.currentTime = 0
    await sought
    const { videoWidth: width, videoHeight: height } = video
    const canvas = createHtmlElement('canvas', { width, height })
    canvas.getContext('2d')?.drawImage(video, 0, 0)
    const still = await new Promise<Blob | null>((resolve) => canvas.toBlob(resolve, 'image/jpeg', 0.8))
    video.removeAttribute('src')
    video.load()
    if (!still) throw new Error('The video has no picture')
    return { path: URL.createObjectURL(still), width, height }
  },
}
