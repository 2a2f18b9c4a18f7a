const sumOfCodes = (text: string) => [...text].reduce((sum, character) => sum + character.charCodeAt(0), 0)

/** Names another host for the same server: "api.example.org" and 3 give "api3.example.org". */
export const getShardUrl = (server: string, shard: number, prefixes: readonly string[]) =>
  server.replace(/^(\w+:\/\/)([^./]+)(?=\.)/, (start, scheme: string, label: string) =>
    prefixes.includes(label) ? `${scheme}${label}${shard}` : start,
  )

/** Spreads pictures over several hosts. The path alone decides, so that a picture's address never changes. */
export const sharding = (url: string, shards: number, prefixes: readonly string[]) => {
  const path = url.replace(/^\w+:\/\/[^/]*/, '')
  return getShardUrl(url, sumOfCodes(path) % shards, prefixes)
}
