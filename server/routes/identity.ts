import { HttpError } from '../requests/http-error'
import { parseOptionalField, parseTextField, parseTextOrNullField } from '../requests/parse-fields'
import { type RouteCall, type Routes, requireSession } from '../transport/routes'
import {
  changeEmail,
  changePassword,
  findUserByEmail,
  sendConfirmationMail,
  sendPasswordResetMail,
  signUp,
} from '../world/accounts'
import { countUserAction } from '../world/progress'
import { getServerEventsAfter } from '../world/server-events'
import { createServiceToken } from '../world/service-tokens'
import { findUserBySession, openSession, parseSessionToken } from '../world/sessions'
import { addUserTag } from '../world/tags'
import type { User } from '../world/user'
import { createRandomName, type World } from '../world/world'

const KEY_LIVES = 60_000
const SHARDS = 4

const unauthorized = (desc: string) => new HttpError(401, 'Unauthorized', desc)

const basicCredentials = (authorization: string) => {
  const encoded = /^Basic (.+)$/.exec(authorization)?.[1]
  if (encoded === undefined) return undefined
  const [, email = '', password = ''] = /^([^:]*):(.*)$/s.exec(Buffer.from(encoded, 'base64').toString('utf8')) ?? []
  return { email, password }
}

/**
 * Returns the id of an account with Apple, Google or Snapchat. This server creates a separate account for each token.
 */
const externalId = (provider: string, token: string) => `${provider.toLowerCase()}://${token}`

const userByExternalId = (world: World, id: string) => [...world.users.values()].find((user) => user.externalId === id)

const identityOf = ({ id, email }: User) => ({ id, email, roles: ['user'] })

const isPrideWeek = (day: Date) => day.getUTCMonth() === 5 && day.getUTCDate() <= 7

const withNewSession = (world: World, user: User) =>
  Response.json(identityOf(user), { headers: { 'X-Token': openSession(world, user.id) } })

const signIn = ({ world, request }: RouteCall) => {
  const authorization = request.headers.get('authorization') ?? ''
  if (parseSessionToken(authorization) !== undefined) {
    const user = findUserBySession(world, authorization)
    if (!user) throw unauthorized('Please sign in again')
    return identityOf(user)
  }
  const credentials = basicCredentials(authorization)
  if (credentials) {
    const user = findUserByEmail(world, credentials.email)
    if (user?.password === undefined || user.password !== credentials.password) {
      throw unauthorized('Wrong e-mail address or password')
    }
    return withNewSession(world, user)
  }
  const [, provider, token] = /^(Apple|Google|Snapchat) token="([^"]+)"$/.exec(authorization) ?? []
  const user = provider && token ? userByExternalId(world, externalId(provider, token)) : undefined
  if (!user) throw unauthorized('There is no account for this sign-in yet')
  return withNewSession(world, user)
}

const refuseTaken = (world: World, email: string, owner?: User) => {
  const holder = findUserByEmail(world, email)
  if (holder && holder !== owner) throw new HttpError(400, 'Address taken', 'This e-mail address is taken')
}

const signUpByEmail = ({ world, body, request }: RouteCall) => {
  const email = parseTextField(body, 'email').trim()
  // If the user signs up with Apple, Google or Snapchat, the field `email` contains an id such as "apple://{token}".
  if (/^(apple|google|snapchat):\/\/.+/.test(email)) {
    const user = userByExternalId(world, email) ?? signUp(world, { externalId: email })
    return withNewSession(world, user)
  }
  const password = parseTextField(body, 'password')
  const credentials = basicCredentials(request.headers.get('authorization') ?? '')
  if (credentials?.email !== email || credentials.password !== password) throw unauthorized('Sign-up refused')
  if (!/^\S+@\S+$/.test(email) || password === '') throw new HttpError(400, 'Unusable e-mail address or password')
  refuseTaken(world, email)
  return withNewSession(world, signUp(world, { email, password }))
}

export const identityRoutes: Routes = {
  'GET /identity': signIn,
  'PUT /identity': signUpByEmail,
  'PATCH /identity': requireSession(({ world, me, body, request }) => {
    const email = parseOptionalField(parseTextField, body, 'email')?.trim()
    const password = parseOptionalField(parseTextField, body, 'password')
    if (email !== undefined) {
      refuseTaken(world, email, me)
      changeEmail(world, me, email)
    }
    if (password !== undefined) {
      changePassword(world, me, password, parseSessionToken(request.headers.get('authorization')))
    }
  }),
  'GET /identity/common': requireSession(({ world, me, request }) => {
    const jwt = createServiceToken(me.id, 'chat')
    const session = world.sessions.get(parseSessionToken(request.headers.get('authorization')) ?? '')
    if (session) world.groupChatTokens.set(jwt, session)
    return { jwt }
  }),
  'GET /streaming/identity/:me': requireSession(({ me }) => ({ jwt: createServiceToken(me.id, 'streaming') })),

  'GET /shards/:me': requireSession(({ world, me, query, request }) => {
    const key = createRandomName()
    const session = parseSessionToken(request.headers.get('authorization')) ?? ''
    world.socketKeys.set(key, { session, ends: Date.now() + KEY_LIVES })
    // The application can exclude one event server (a shard). It then gets another one.
    const excluded = Number(query.get('exclude') ?? 0)
    const usual = (Number(me.id) % SHARDS) + 1
    return { key, shard: usual === excluded ? (usual % SHARDS) + 1 : usual }
  }),
  'GET /events': requireSession(({ world, me, query }) => {
    if (isPrideWeek(new Date())) countUserAction(world, me, 'visit-in-pride-week')
    return getServerEventsAfter(world, me.id, query.get('sync'))
  }),

  'GET /objects/token/:device': ({ world, params }) => ({ token: world.deviceTokens.get(params.device ?? '') ?? null }),
  'PATCH /objects/token/:device': ({ world, params, body }) => {
    world.deviceTokens.set(params.device ?? '', parseTextOrNullField(body, 'token'))
  },

  'POST /reminders/password': ({ world, body }) => {
    const user = findUserByEmail(world, parseTextField(body, 'email'))
    if (!user) throw new HttpError(404, 'Unknown address', 'There is no account with this e-mail address')
    sendPasswordResetMail(world, user)
  },
  'POST /reminders/:me': requireSession(({ world, me, body }) =>
    sendConfirmationMail(world, me, parseTextField(body, 'email')),
  ),
  'PATCH /notifications/confirmation/electronicmail': requireSession(({ world, me, body }) => {
    const confirmation = world.confirmations.get(String(body))
    if (confirmation?.userId !== me.id || confirmation.email !== me.email) {
      throw new HttpError(400, 'Unknown confirmation token', 'This link is no longer valid')
    }
    world.confirmations.delete(String(body))
    addUserTag(world, me, 'email.confirmed')
  }),
}
