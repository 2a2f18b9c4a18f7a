const sumOfCodes = (text: string) => [...text].reduce((sum, character) => sum + character.charCodeAt(0), 0)

/**
 * Returns the URL on a media shard, one of several hosts with the same files. For "api.example.org" and shard 3, the
 * host is "api3.example.org".
 */
export const getShardUrl = (server: string, shard: number, prefixes: readonly string[]) =>
  server.replace(/^(\w+:\/\/)([^./]+)(?=\.)/, (start, scheme: string, label: string) =>
    prefixes.includes(label) ? `${scheme}${label}${shard}` : start,
  )

/**
 * Spreads pictures over the media shards. Each path always leads to the same shard, so a picture's URL never changes.
 */
export const sharding = (url: string, shards: number, prefixes: readonly string[]) => {
  const path = url.replace(/^\w+:\/\/[^/]*/, '')
  return getShardUrl(url, sumOfCodes(path) % shards, prefixes)
}
