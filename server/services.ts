import type { Service } from './transport/listener'
import { refusalAnswer } from './transport/refusal'
import { type Routes, serve } from './transport/routes'
import { serveWebBuild } from './transport/web-build'
import type { World } from './world/world'

/** Finds the service that a host name stands for. */
export const createServices = (world: World, webRoot: string) => {
  const tables = (...routes: Routes[]): Service => {
    const app = serve(world, ...routes)
    return (request, { json, upload }) => app.fetch(request, { body: json, upload })
  }
  const api = tables()
  const services = new Map<string, Service>([['', serveWebBuild(webRoot, world.domain)]])

  return (name: string): Service =>
    services.get(name) ?? (name.startsWith('api') ? api : () => refusalAnswer(404, `No service "${name}"`))
}
