import dns from 'node:dns'

const SERVICE = /^(api\d?|rt\d+|chat|chat-media|push|logs|resources|gifs|www)\./

/** "api3.localhost:4000" is "api3"; the bare host, which serves the application itself, is "". */
export const getServiceName = (host: string): string => SERVICE.exec(host)?.[1] ?? ''

const isLocalName = (name: unknown): name is string => typeof name === 'string' && name.endsWith('.localhost')

let resolves = false

/** Browsers know that every name below "localhost" is this computer. Node asks the system, which often doesn't. */
export const resolveLocalHosts = () => {
  if (resolves) return
  resolves = true
  dns.lookup = new Proxy(dns.lookup, {
    apply: (lookup, self, [name, ...rest]: unknown[]) =>
      Reflect.apply(lookup, self, [isLocalName(name) ? '127.0.0.1' : name, ...rest]),
  })
}
