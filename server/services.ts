import { createErrorResponse } from './requests/http-error'
import { catalogueRoutes } from './routes/catalogues'
import { chatRoutes } from './routes/chat'
import { deviceTokenRoutes } from './routes/device-token'
import { economyRoutes } from './routes/economy'
import { gifRoutes } from './routes/gifs'
import { groupMediaRoutes, groupRoutes } from './routes/groups'
import { identityRoutes } from './routes/identity'
import { mediaRoutes } from './routes/media'
import { peopleRoutes } from './routes/people'
import { apiPictureRoutes, resourceHostRoutes } from './routes/pictures'
import { logServiceRoutes, notificationRoutes, reportRoutes } from './routes/reports'
import { totemRoutes } from './routes/totem'
import { unusedRoutes } from './routes/unused'
import { userEventRoutes } from './routes/user-events'
import { wwwRoutes } from './routes/www'
import type { ServiceHandler } from './transport/request-listener'
import { createRouter, type Routes } from './transport/routes'
import { serveWebBuild } from './transport/web-build'
import type { World } from './world/world'

/** Returns a function that finds a service by its name, such as "api3" or "push". */
export const createServices = (world: World, webRoot: string) => {
  const serviceWith = (...tables: Routes[]): ServiceHandler => {
    const app = createRouter(world, ...tables)
    return (request, { json, upload }) => app.fetch(request, { body: json, upload })
  }

  const api = serviceWith(
    identityRoutes,
    catalogueRoutes,
    mediaRoutes,
    totemRoutes,
    userEventRoutes,
    chatRoutes,
    economyRoutes,
    groupRoutes,
    notificationRoutes,
    reportRoutes,
    apiPictureRoutes,
    unusedRoutes,
    peopleRoutes,
  )
  const services = new Map<string, ServiceHandler>([
    ['', serveWebBuild(webRoot, world.domain)],
    ['chat-media', serviceWith(groupMediaRoutes)],
    ['push', serviceWith(deviceTokenRoutes)],
    ['logs', serviceWith(logServiceRoutes)],
    ['resources', serviceWith(resourceHostRoutes)],
    ['gifs', serviceWith(gifRoutes)],
    ['www', serviceWith(wwwRoutes)],
  ])

  return (name: string): ServiceHandler =>
    services.get(name) ?? (name.startsWith('api') ? api : () => createErrorResponse(404, `No service "${name}"`))
}
