import { config, getCurrentHost } from '@/core/configuration'
import { addHttpScheme } from '@/core/hosts'
import { apiContext } from '../rest/api-context'
import { getShardUrl, sharding } from './sharding'

export interface MediaSource {
  uri: string
  headers?: { Authorization: string; 'User-Agent': string }
}

/** Returns headers with the session token. Send these headers only to the API host and its media shards. */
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

/**
 * Returns the source of a picture or video. Only our own hosts get credentials, because the URL may be from another
 * person's message.
 */
export const getMediaSource = (uri: string): MediaSource =>
  isOurs(uri) ? { uri, headers: getMediaAuthorizationHeaders() } : { uri }

/**
 * Returns a URL from another person's message. If the URL is on the API host or its media shards, returns an empty
 * string, because requests to these hosts carry credentials.
 */
export const getExternalUrl = (uri: string) => (isOurs(uri) ? '' : uri)

const isAt = (uri: string, hosts: readonly string[]) => {
  const [, host = ''] = /^https?:\/\/([\w.:-]+)\//.exec(uri) ?? []
  return hosts.some((known) => host === known || host.endsWith(`.${known}`))
}

/**
 * Whether a picture in a message may load before the user taps it. If the host is unknown, its owner could find out who
 * reads the message.
 */
export const canLoadWithoutTap = (uri: string, isAnimated = false) => {
  if (isOurs(uri) || uri.startsWith(`${addHttpScheme(getCurrentHost('groupChatsMedia'))}/`)) return true
  const { animatedPictureHosts } = config.config
  return isAnimated && (animatedPictureHosts.length === 0 || isAt(uri, animatedPictureHosts))
}

/** Returns the URL of a photo or video on our own hosts, by its path on the API host. */
export const getMediaUrl = (path: string) => {
  const { shards, prefixes } = config.paramWithPath('sharding')
  return sharding(apiContext.server + path, shards, prefixes)
}
