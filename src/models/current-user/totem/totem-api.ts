import { api } from '@/api/rest'

export const totemApi = {
  apiGetUserTotem: (userId: string) => api.user(userId).totems.get$(),
  apiGetUserTotemFriendship: (userId: string) => api.user(userId).totems.friendship.get$(),
  apiPostKnownTotem: (userId: string, body: { totemId: string }) => api.user(userId).totems.known.post$(body),
}

export type TotemApi = typeof totemApi
