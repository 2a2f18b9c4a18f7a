import 'fake-indexeddb/auto'
import { NodeXMLHttpRequest } from './node-xml-http-request'

/** Browser globals that Node doesn't have: `localStorage`, `XMLHttpRequest` and animation frames. */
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
console.debug = () => {} // hides the logger's debug records, which would fill the output
Object.defineProperty(globalThis, 'localStorage', { value: localStorage, configurable: true, writable: true })
