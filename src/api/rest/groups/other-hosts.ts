import { config, getCurrentHost } from '@/core/configuration'
import { getServiceHosts } from '@/core/hosts'
import { createGetEndpoint, createPostEndpoint, createUploadEndpoint } from '../endpoints'
import { path } from '../path'
import { parseGifPage, type RpcRequest, type UploadedGroupFile } from '../records'

const bearer = (token: string) => `Bearer ${token}`

/** Uploads files to the group chats. `chatToken` comes from `identity().common`. */
export const groupMedia = (chatToken: string) => ({
  group: (groupId: string) => ({
    post$: createUploadEndpoint<UploadedGroupFile>('POST', () => ({
      at: { host: getCurrentHost('groupChatsMedia'), authorization: bearer(chatToken) },
      to: path`/groups/${groupId}`,
    })),
  }),
})

/**
 * Calls a method of the device-token service. All methods have the same URL. `streamingToken` is from
 * `streaming(userId).identity`.
 */
export const deviceTokens = (streamingToken: string) =>
  createPostEndpoint((body: RpcRequest) => ({
    at: { host: getCurrentHost('deviceTokens'), authorization: bearer(streamingToken) },
    to: '',
    body,
  }))

const pageOfGifs = (offset: number) => ({ limit: 25, offset })

export const gifs = {
  trending: createGetEndpoint(
    (offset: number) => ({
      at: { host: getServiceHosts().gifs },
      to: '/v1/gifs/trending',
      query: { api_key: config.config.giphyApiKey, ...pageOfGifs(offset) },
    }),
    parseGifPage,
  ),
  search: createGetEndpoint(
    (text: string, offset: number) => ({
      at: { host: getServiceHosts().gifs },
      to: '/v1/gifs/search',
      query: { api_key: config.config.giphyApiKey, q: text, ...pageOfGifs(offset) },
    }),
    parseGifPage,
  ),
}
