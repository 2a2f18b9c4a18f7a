import { act, createElement } from 'react'
import { createRoot } from 'react-dom/client'
import { afterEach } from 'vitest'

interface ScreenProps<Value> {
  useHook: () => Value
  drawn: Value[]
}
const Screen = <Value>({ useHook, drawn }: ScreenProps<Value>) => {
  drawn.push(useHook())
  return null
}

const open: (() => void)[] = []
afterEach(() => {
  for (const leave of open.splice(0)) leave()
})

/** Renders a screen that only calls a hook. It stays open until `leave` is called or the test ends. */
export const renderHook = <Value>(useHook: () => Value) => {
  const drawn: Value[] = []
  const root = createRoot(document.createElement('div'))
  const draw = (useHookAnew = useHook) =>
    act(() => root.render(createElement(Screen<Value>, { useHook: useHookAnew, drawn })))
  const leave = () => act(() => root.unmount())

  draw()
  open.push(leave)
  return {
    /** The values that the hook has returned, one for each render. */
    drawn,
    get now() {
      const [latest] = drawn.slice(-1)
      if (latest === undefined) throw new Error('The hook gives nothing')
      return latest
    },
    draw,
    leave,
  }
}
