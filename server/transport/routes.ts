import { Hono } from 'hono'
import { createErrorResponse, HttpError } from '../requests/http-error'
import type { UploadedFile } from '../requests/request-body'
import { findUserBySession } from '../world/sessions'
import type { User } from '../world/user'
import type { World } from '../world/world'

export interface RouteCall {
  world: World
  request: Request
  /** The decoded parameters of the path, such as `id` for the route "/users/:id". */
  params: Record<string, string>
  query: URLSearchParams
  body: unknown
  upload?: UploadedFile
}

export interface SignedInRouteCall extends RouteCall {
  me: User
}

/** What a route returns: a response, or the body of a JSON response. Undefined is sent as `{}`. */
type Answer = Response | object | undefined | void
type Handler<C> = (call: C) => Answer | Promise<Answer>

/** The functions that handle requests, by route, such as "GET /users/:id". The first matching route is used. */
export type Routes = Record<string, Handler<RouteCall>>

/** Use this for routes that need a signed-in user. `:me` in the path has to be the id of this user. */
export const requireSession =
  (handler: Handler<SignedInRouteCall>): Handler<RouteCall> =>
  (call) => {
    const me = findUserBySession(call.world, call.request.headers.get('authorization'))
    if (!me) throw new HttpError(401, 'No session, or it is over', 'Please sign in again')
    if (call.params.me !== undefined && call.params.me !== me.id)
      throw new HttpError(401, 'The session of another user')
    return handler({ ...call, me })
  }

export const getUserInPath = ({ world, params }: RouteCall, name = 'other'): User => {
  const user = world.users.get(params[name] ?? '')
  if (!user) throw new HttpError(404, 'No such user', 'This person is no longer here')
  return user
}

export const getUploadedFile = ({ upload }: RouteCall): UploadedFile => {
  if (!upload) throw new HttpError(400, 'A multipart upload is expected')
  if (!/^(image|video)\//.test(upload.mediaType)) throw new HttpError(400, 'A picture or a video is expected')
  return upload
}

/** Forbids browsers to cache JSON. Otherwise, they would delay a request while a write to the same URL is pending. */
const unstored = { headers: { 'cache-control': 'no-store' } }

interface Bindings {
  Bindings: { body: unknown; upload?: UploadedFile }
}

export const createRouter = (world: World, ...tables: Routes[]) => {
  const app = new Hono<Bindings>()
  for (const [route, handler] of tables.flatMap((table) => Object.entries(table))) {
    const [method = '', path = ''] = route.split(' ')
    app.on(method, path, async (context) => {
      const answer = await handler({
        world,
        request: context.req.raw,
        params: context.req.param(),
        query: new URL(context.req.url).searchParams,
        body: context.env.body,
        upload: context.env.upload,
      })
      return answer instanceof Response ? answer : Response.json(answer ?? {}, unstored)
    })
  }
  app.notFound(() => createErrorResponse(404, 'No such call'))
  app.onError((error) => {
    if (error instanceof HttpError) return createErrorResponse(error.status, error.message, error.desc)
    console.error(error)
    return createErrorResponse(500, error.message, 'Something went wrong')
  })
  return app
}
