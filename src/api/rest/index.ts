import { apiContext, clearCredentials, init, setCredentials, setHostAndServer } from './api-context'
import type { RestResponse } from './endpoints'
import { events, identity, notifications, objects, reminders, shards, streaming } from './groups/account'
import { benefits } from './groups/benefits'
import { dialogs } from './groups/dialogs'
import { common, groupmessages } from './groups/group-messages'
import { deviceTokens, gifs, groupMedia } from './groups/other-hosts'
import { annals, credits, currencies, media, quiz, support, totems } from './groups/services'
import { user, users } from './groups/users'

export { apiContext } from './api-context'
export type { RestResponse } from './endpoints'
export { RestError } from './send-request'

/**
 * The client for REST requests. `api.user(id).photos.get()` sends a request and returns a promise. With `.get$()`, the
 * result is a stream that sends a request for each subscription.
 */
export const api = {
  init,
  setHostAndServer,
  setCredentials,
  clearCredentials,

  get host() {
    return apiContext.host
  },
  get server() {
    return apiContext.server
  },
  get protocol() {
    return apiContext.protocol
  },
  get userAgent() {
    return apiContext.userAgent
  },
  get userId() {
    return apiContext.userId
  },
  get authHeaders() {
    return apiContext.authHeaders
  },

  annals,
  benefits,
  common,
  credits,
  currencies,
  deviceTokens,
  dialogs,
  events,
  gifs,
  groupMedia,
  groupmessages,
  identity,
  media,
  notifications,
  objects,
  quiz,
  reminders,
  shards,
  streaming,
  support,
  totems,
  user,
  users,
}

/** The session token in the response to a sign-in or sign-up. */
export const getToken = ({ xhr }: Pick<RestResponse, 'xhr'>) => xhr.getResponseHeader('X-Token')

export const isOK = ({ status }: { status: number }) => status >= 200 && status < 400
