import 'fake-indexeddb/auto'
import { NodeXMLHttpRequest } from './node-xml-http-request'

/** What the browser has and Node lacks: a local store, its HTTP kit and its frames. */
const stored = new Map<string, string>()
const localStorage = new Proxy(
  {
    getItem: (key: string) => stored.get(key) ?? null,
    setItem: (key: string, text: string) => void stored.set(key, text),
    removeItem: (key: string) => void stored.delete(key),
    clear: () => stored.clear(),
  },
  { ownKeys: () => [...stored.keys()], getOwnPropertyDescriptor: () => ({ enumerable: true, configurable: true }) },
)
Object.assign(globalThis, {
  XMLHttpRequest: NodeXMLHttpRequest,
  requestAnimationFrame: (draw: () => void) => setTimeout(draw),
  cancelAnimationFrame: clearTimeout,
})
console.debug = () => {} // where the logger shows each of its records
Object.defineProperty(globalThis, 'localStorage', { value: localStorage, configurable: true, writable: true })
