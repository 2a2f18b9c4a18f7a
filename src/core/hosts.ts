/** Set by whoever serves the web build, so that one build works on any host. */
declare global {
  var tovraDomain: string | undefined
}

/** The domain below which all services live. */
export const getServerDomain = () => globalThis.tovraDomain ?? process.env.EXPO_PUBLIC_DOMAIN ?? 'localhost:4000'

export const getServiceHosts = () => {
  const name = getServerDomain()
  return {
    api: `api.${name}`,
    groupChats: `chat.${name}`,
    groupChatsMedia: `chat-media.${name}`,
    deviceTokens: `push.${name}`,
    logs: `logs.${name}`,
    resources: `resources.${name}`,
    gifs: `gifs.${name}`,
    web: `www.${name}`,
  }
}

/** This computer's own names need no certificate. */
const isLocal = (host: string) => /^([^/]+\.)?localhost(:\d+)?(\/|$)/.test(host)

export const getHttpScheme = (host: string) => (isLocal(host) ? 'http' : 'https')
export const getWebSocketScheme = (host: string) => (isLocal(host) ? 'ws' : 'wss')
/** For a host, also with a path. Developers may also choose a whole address. */
export const addHttpScheme = (host: string) => (/^https?:/.test(host) ? host : `${getHttpScheme(host)}://${host}`)
