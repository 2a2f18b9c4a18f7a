import type { DebuggerPlugin } from './create-state-debug-logger'

interface DevTools {
  connect: (options: { name: string }) => { send: (action: object, state: object) => void }
}

declare global {
  var __REDUX_DEVTOOLS_EXTENSION__: DevTools | undefined
}

/** Shows actions and state changes in the browser's Redux DevTools. Does nothing if they aren't installed. */
export const createDebuggerPlugin = (): DebuggerPlugin => {
  const tool = globalThis.__REDUX_DEVTOOLS_EXTENSION__?.connect({ name: 'Tovra' })
  return (record, { getState }) => tool?.send(record, getState())
}
