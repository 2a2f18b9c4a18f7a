import dns from 'node:dns'

const SERVICE = /^(api\d?|rt\d+|chat|chat-media|push|logs|resources|gifs|www)\./

/** Returns the name of the service at a host, such as "api3" for "api3.localhost:4000". Empty for the web build. */
export const getServiceName = (host: string): string => SERVICE.exec(host)?.[1] ?? ''

const isLocalName = (name: unknown): name is string => typeof name === 'string' && name.endsWith('.localhost')

let resolves = false

/** Makes Node resolve names such as "api.localhost" to this computer. Browsers do this, but many systems don't. */
export const resolveLocalHosts = () => {
  if (resolves) return
  resolves = true
  dns.lookup = new Proxy(dns.lookup, {
    apply: (lookup, self, [name, ...rest]: unknown[]) =>
      Reflect.apply(lookup, self, [isLocalName(name) ? '127.0.0.1' : name, ...rest]),
  })
}
