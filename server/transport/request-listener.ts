import { createErrorResponse, HttpError } from '../requests/http-error'
import { getLoggableBody, parseRequestBody } from '../requests/request-body'
import { findUserBySession } from '../world/sessions'
import type { World } from '../world/world'
import { getServiceName } from './hosts'
import { getLoggableHeaders, type LoggedRequest, type RequestLog } from './request-log'

const corsHeaders = {
  'access-control-allow-origin': '*',
  'access-control-allow-methods': 'GET, POST, PUT, PATCH, DELETE, OPTIONS',
  'access-control-allow-headers': 'authorization, accept, content-type, range, date, user-agent, dd-api-key',
  'access-control-expose-headers': 'X-Token, Retry-After, Date, Content-Length, Content-Range',
  'access-control-max-age': '600',
}

export type ServiceHandler = (
  request: Request,
  body: Awaited<ReturnType<typeof parseRequestBody>>,
) => Response | Promise<Response>

interface ListenerOptions {
  world: World
  requests: RequestLog
  strike: (request: LoggedRequest) => Promise<number | undefined>
  isAnswerLost: (request: LoggedRequest) => boolean
  altered: (request: LoggedRequest, response: Response) => Promise<Response>
  serviceOf: (name: string) => ServiceHandler
}

export const logRequest = (world: World, requests: RequestLog, request: Request): LoggedRequest => {
  const { host, pathname, searchParams } = new URL(request.url)
  const logged: LoggedRequest = {
    method: request.method,
    host: getServiceName(host),
    path: pathname,
    query: Object.fromEntries(searchParams),
    body: undefined,
    headers: getLoggableHeaders(request.headers),
    user: findUserBySession(world, request.headers.get('authorization'))?.id,
  }
  requests.all.push(logged)
  return logged
}

const faultAnswer = (status: number) =>
  status === 204
    ? new Response(null, { status, headers: { 'retry-after': '1' } })
    : createErrorResponse(status, 'Fault set by a test')

/**
 * Handles the requests to all services, and adds CORS headers to the responses. Logs the requests and applies faults,
 * except for OPTIONS requests.
 */
export const createRequestListener = ({
  world,
  requests,
  strike,
  isAnswerLost,
  altered,
  serviceOf,
}: ListenerOptions) => {
  const answer = async (request: Request): Promise<Response> => {
    const logged = logRequest(world, requests, request)
    const respond = async () => {
      const body = await parseRequestBody(request)
      logged.body = getLoggableBody(body)
      const status = await strike(logged)
      if (status !== undefined) return faultAnswer(status)
      return altered(logged, await serviceOf(logged.host)(request, body))
    }
    const response = await respond().catch((error: unknown) => {
      if (error instanceof HttpError) return createErrorResponse(error.status, error.message, error.desc)
      throw error
    })
    if (isAnswerLost(logged)) return new Promise(() => {})
    logged.status = response.status
    return response
  }

  return async (request: Request): Promise<Response> => {
    const response = request.method === 'OPTIONS' ? new Response(null, { status: 204 }) : await answer(request)
    for (const [name, value] of Object.entries(corsHeaders)) response.headers.set(name, value)
    return response
  }
}
