import { getThumbnailAsync } from 'expo-video-thumbnails'

export interface Thumbnail {
  /** The address of a picture file. */
  path: string
  width: number
  height: number
}

/** Makes a still of a local video. */
export const VideoThumbnail = {
  generateThumbnailFor: async (uri: string): Promise<Thumbnail> => {
    const { uri: path, width, height } = await getThumbnailAsync(uri)
    return { path, width, height }
  },
}
