/** The server's domain. The server adds this variable to the web page, so that one web build works on any domain. */
declare global {
  var tovraDomain: string | undefined
}

/** Returns the server's domain. Each service has its own subdomain, such as "api". */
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

/** Whether the host is this computer. This computer has no certificate, so its URLs begin with "http", not "https". */
const isLocal = (host: string) => /^([^/]+\.)?localhost(:\d+)?(\/|$)/.test(host)

export const getHttpScheme = (host: string) => (isLocal(host) ? 'http' : 'https')
export const getWebSocketScheme = (host: string) => (isLocal(host) ? 'ws' : 'wss')
/** Adds "http://" or "https://" to a host if it is missing. */
export const addHttpScheme = (host: string) => (/^https?:/.test(host) ? host : `${getHttpScheme(host)}://${host}`)
