import { addHttpScheme, getHttpScheme } from '@/core/hosts'

const current = { host: '', userAgent: '', userId: '', token: '' }

export const getSessionAuthorization = (token: string) => `Token token="${token}"`

/** The host, session and headers of REST requests. A change applies to all later requests. */
export const apiContext = {
  get host() {
    return current.host
  },
  get protocol() {
    return getHttpScheme(current.host)
  },
  get server() {
    return addHttpScheme(current.host)
  },
  get userAgent() {
    return current.userAgent
  },
  /** An empty string if no user is signed in. */
  get userId() {
    return current.userId
  },
  get headers() {
    return { 'user-agent': current.userAgent }
  },
  get authHeaders() {
    return { ...apiContext.headers, authorization: current.token && getSessionAuthorization(current.token) }
  },
  get patchHeaders() {
    return { ...apiContext.authHeaders, 'content-type': 'application/json' }
  },
}

export const setHostAndServer = (host: string) => {
  current.host = host
}

export const init = (host: string, userAgent: string) => {
  current.userAgent = userAgent
  setHostAndServer(host)
}

export const setCredentials = ({ userId, token }: { userId: string; token: string }) => {
  Object.assign(current, { userId, token })
}

export const clearCredentials = () => setCredentials({ userId: '', token: '' })
