import { getThumbnailAsync } from 'expo-video-thumbnails'

export interface Thumbnail {
  /** The URI of the thumbnail's file. */
  path: string
  width: number
  height: number
}

/** Creates a picture from the first moment of a local video. */
export const VideoThumbnail = {
  generateThumbnailFor: async (uri: string): Promise<Thumbnail> => {
    const { uri: path, width, height } = await getThumbnailAsync(uri)
    return { path, width, height }
  },
}
