import { apiContext } from '../api-context'
import { get, getResponse, patch, post, put } from '../leaves'
import { path } from '../path'
import type { Identity, IdentityChange, NewIdentity, RealTimeFrame, Shard } from '../records'

/** Who signs in or up says so with an authorization of their own; nothing stands for a visitor. */
export const identity = (authorization = '') => ({
  ...getResponse<Identity, [query?: { identifier?: string }]>((query) => ({
    to: '/identity',
    query,
    headers: { ...apiContext.authHeaders, authorization },
  })),
  ...put<Identity, [body: NewIdentity]>((body) => ({
    to: '/identity',
    headers: { ...apiContext.patchHeaders, authorization },
    body,
  })),
  ...patch((body: IdentityChange) => ({
    to: '/identity',
    headers: { ...apiContext.patchHeaders, authorization },
    body,
  })),
  /** The token of the group chats, for the session that is running. */
  common: get<{ jwt: string }>(() => '/identity/common'),
})

export const streaming = (userId: string) => ({
  identity: get<{ jwt: string }>(() => path`/streaming/identity/${userId}`),
})

export const events = () => get<RealTimeFrame[], [query?: { sync?: string }]>((query) => ({ to: '/events', query }))

export const shards = (userId: string) =>
  get<Shard, [query?: { exclude?: number }]>((query) => ({ to: path`/shards/${userId}`, query }))

export const objects = {
  token: (deviceId: string) => ({
    ...get<{ token: string | null }>(() => path`/objects/token/${deviceId}`),
    ...patch((body: { token: string | null }) => ({ to: path`/objects/token/${deviceId}`, body })),
  }),
}

export const reminders = (userId = '') => ({
  ...post((body: { type: 'new-user'; email: string }) => ({ to: path`/reminders/${userId}`, body })),
  password: post((body: { type: 'password'; email: string }) => ({ to: '/reminders/password', body })),
})

export const notifications = {
  cloudmessages: {
    badges: (userId: string) =>
      put((count: string) => ({ to: path`/notifications/cloudmessages/badges/${userId}`, body: count })),
  },
  addresses: (userId: string) => ({
    ...post((body: PushAddress) => ({ to: path`/notifications/addresses/${userId}`, body })),
    /** In the name of somebody who may have signed out since. */
    delete: post((body: PushAddress, authorization: string) => ({
      to: path`/notifications/addresses/${userId}/delete`,
      headers: { ...apiContext.patchHeaders, authorization },
      body,
    })),
  }),
  confirmation: (kind: string) =>
    patch((token: string) => ({ to: path`/notifications/confirmation/${kind}`, body: token })),
  subscriptions: (userId: string, channel: string) => ({
    ...get<{ subscriptions: Record<string, number> }>(() => path`/notifications/subscriptions/${userId}/${channel}`),
    ...patch((body: Record<string, number>) => ({
      to: path`/notifications/subscriptions/${userId}/${channel}`,
      body,
    })),
  }),
}

type PushAddress = { address: string; channel: 'cloudmessages' }
