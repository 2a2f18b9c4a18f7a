import WebSocket from 'ws'
import type { BackEnd } from '../back-end'

/** The id of the main user in the default scenario. */
export const ANNA_ID = '20000000042'
export const BEN_ID = '20000000102'

export const createBasicAuthorization = (email: string, password: string) =>
  `Basic ${Buffer.from(`${email}:${password}`).toString('base64')}`

interface Sent {
  body?: unknown
  authorization?: string
  accept?: string
}

/** Sends a request to the API, or to another service if `path` begins with its name, such as "push:/". */
export const callServer = async (
  { domain }: BackEnd,
  method: string,
  path: string,
  { body, ...headers }: Sent = {},
) => {
  const [, service = 'api', rest = path] = /^([\w-]+):(\/.*)$/.exec(path) ?? []
  const isForm = body instanceof FormData
  const response = await fetch(`http://${service}.${domain}${rest}`, {
    method,
    headers: { ...headers, ...(!isForm && { 'content-type': 'application/json' }) },
    body: body === undefined ? undefined : isForm ? body : JSON.stringify(body),
  })
  return { status: response.status, headers: response.headers, response }
}

/** Signs a user in. The returned `call` sends requests in this session, and parses the JSON of the responses. */
export const signIn = async (backEnd: BackEnd, email: string, password = 'secret1') => {
  const { headers, response } = await callServer(backEnd, 'GET', '/identity', {
    authorization: createBasicAuthorization(email, password),
  })
  const authorization = `Token token="${headers.get('x-token')}"`
  const { id }: { id: string } = await response.json()
  const call = async (method: string, path: string, body?: unknown) => {
    const answer = await callServer(backEnd, method, path, { authorization, body })
    return { status: answer.status, json: await answer.response.json() }
  }
  return { id, authorization, call }
}

interface HeardFrame {
  label?: string
  payload?: Record<string, unknown>
  sync: string
}

/** Opens a WebSocket and collects the parsed frames that it receives. */
export const openTestSocket = async (url: string) => {
  const socket = new WebSocket(url)
  const frames: HeardFrame[] = []
  socket.on('message', (data) => frames.push(JSON.parse(String(data))))
  const closed = new Promise<{ code: number; reason: string }>((resolve) => {
    socket.on('close', (code, reason) => resolve({ code, reason: String(reason) }))
  })
  await new Promise((resolve, reject) => {
    socket.on('open', resolve)
    socket.on('error', reject)
  })
  return { socket, frames, closed }
}
