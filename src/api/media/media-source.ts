import { config, getCurrentHost } from '@/core/configuration'
import { addHttpScheme } from '@/core/hosts'
import { apiContext } from '../rest/api-context'
import { getShardUrl, sharding } from './sharding'

/** What an image view loads. */
export interface MediaSource {
  uri: string
  headers?: { Authorization: string; 'User-Agent': string }
}

/** Only for the API host and its media shards: whoever gets these headers can act as the user. */
export const getMediaAuthorizationHeaders = () => ({
  Authorization: apiContext.authHeaders.authorization,
  'User-Agent': apiContext.userAgent,
})

const isOurs = (uri: string) => {
  const { shards, prefixes } = config.paramWithPath('sharding')
  const { server } = apiContext
  const servers = [server, ...Array.from({ length: shards }, (_, shard) => getShardUrl(server, shard, prefixes))]
  return servers.some((ours) => uri.startsWith(`${ours}/`))
}

/** The source of any address, also of one that another person's message names: a stranger's host gets no credentials. */
export const getMediaSource = (uri: string): MediaSource =>
  isOurs(uri) ? { uri, headers: getMediaAuthorizationHeaders() } : { uri }

/** The address that a stranger's message names; nothing where the user's credentials would come along. */
export const getExternalUrl = (uri: string) => (isOurs(uri) ? '' : uri)

const isAt = (uri: string, hosts: readonly string[]) => {
  const [, host = ''] = /^https?:\/\/([\w.:-]+)\//.exec(uri) ?? []
  return hosts.some((known) => host === known || host.endsWith(`.${known}`))
}

/** Whoever has what a message names on a host of their own learns who reads it, and when. So that waits for a touch. */
export const canLoadWithoutTap = (uri: string, isAnimated = false) => {
  if (isOurs(uri) || uri.startsWith(`${addHttpScheme(getCurrentHost('groupChatsMedia'))}/`)) return true
  const { animatedPictureHosts } = config.config
  return isAnimated && (animatedPictureHosts.length === 0 || isAt(uri, animatedPictureHosts))
}

/** The address of what lies under a path of the API host. */
export const getMediaUrl = (path: string) => {
  const { shards, prefixes } = config.paramWithPath('sharding')
  return sharding(apiContext.server + path, shards, prefixes)
}
