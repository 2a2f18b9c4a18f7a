import { refusalAnswer } from './requests/refusal'
import { catalogueRoutes } from './routes/catalogues'
import { chatRoutes } from './routes/chat'
import { economyRoutes } from './routes/economy'
import { gifRoutes } from './routes/gifs'
import { groupMediaRoutes, groupRoutes } from './routes/groups'
import { identityRoutes } from './routes/identity'
import { idleRoutes } from './routes/idle'
import { mediaRoutes } from './routes/media'
import { peopleRoutes } from './routes/people'
import { apiPictureRoutes, resourceRoutes } from './routes/pictures'
import { pushRoutes } from './routes/push'
import { logRoutes, notificationRoutes, reportRoutes } from './routes/reports'
import { totemRoutes } from './routes/totem'
import { userEventRoutes } from './routes/user-events'
import { wwwRoutes } from './routes/www'
import type { Service } from './transport/listener'
import { type Routes, serve } from './transport/routes'
import { serveWebBuild } from './transport/web-build'
import type { World } from './world/world'

/** Finds the service that a host name stands for. */
export const createServices = (world: World, webRoot: string) => {
  const serviceWith = (...tables: Routes[]): Service => {
    const app = serve(world, ...tables)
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
    idleRoutes,
    peopleRoutes,
  )
  const services = new Map<string, Service>([
    ['', serveWebBuild(webRoot, world.domain)],
    ['chat-media', serviceWith(groupMediaRoutes)],
    ['push', serviceWith(pushRoutes)],
    ['logs', serviceWith(logRoutes)],
    ['resources', serviceWith(resourceRoutes)],
    ['gifs', serviceWith(gifRoutes)],
    ['www', serviceWith(wwwRoutes)],
  ])

  return (name: string): Service =>
    services.get(name) ?? (name.startsWith('api') ? api : () => refusalAnswer(404, `No service "${name}"`))
}
