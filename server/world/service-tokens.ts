import { createHmac, randomBytes } from 'node:crypto'
import type { User } from './user'
import type { World } from './world'

type Audience = 'chat' | 'streaming'

const LIVES = 24 * 60 * 60
const signingKey = randomBytes(32)

const encoded = (value: object) => Buffer.from(JSON.stringify(value)).toString('base64url')
const signature = (text: string) => createHmac('sha256', signingKey).update(text).digest('base64url')

/** Returns a JWT that identifies a user in the group-chat service, or in the device-token service. */
export const createServiceToken = (userId: string, audience: Audience): string => {
  const exp = Math.floor(Date.now() / 1000) + LIVES
  const text = `${encoded({ alg: 'HS256', typ: 'JWT' })}.${encoded({ sub: userId, aud: audience, exp })}`
  return `${text}.${signature(text)}`
}

export const findUserByServiceToken = (world: World, token: string, audience: Audience): User | undefined => {
  const [header = '', claims = '', sealed = ''] = token.split('.')
  if (signature(`${header}.${claims}`) !== sealed) return undefined
  const { sub, aud, exp } = JSON.parse(Buffer.from(claims, 'base64url').toString())
  return aud === audience && exp * 1000 > Date.now() ? world.users.get(sub) : undefined
}

export const findUserByBearerToken = (world: World, request: Request, audience: Audience): User | undefined =>
  findUserByServiceToken(world, /^Bearer (.+)$/.exec(request.headers.get('authorization') ?? '')?.[1] ?? '', audience)
