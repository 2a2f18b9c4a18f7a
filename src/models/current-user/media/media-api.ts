import { api } from '@/api/rest'

export const mediaApi = {
  apiGetUserPhotos: (userId: string) => api.user(userId).photos.origin.get$(),
  apiGetUserVideos: (userId: string) => api.user(userId).videos.origin.get$(),
}

export type MediaApi = typeof mediaApi
