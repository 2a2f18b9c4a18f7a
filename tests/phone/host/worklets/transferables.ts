import type { Anything, Props } from '../drawing/native-view'

/**
 * The global object of a JavaScript realm. There are two realms: one for the application, and one for the animations.
 */
export type JavaScriptRealm = Anything

/** A value that can be sent to another JavaScript realm. `make` creates the value in that realm. */
interface Source {
  make(world: JavaScriptRealm): unknown
}

const sources = new WeakMap<object, Source>()

/** Returns an object that represents a value. The worklets library sends this object to the other realm. */
export const createTransferable = (source: Source) => {
  const held = { __serializableRef: true }
  sources.set(held, source)
  return held
}

export const findTransferableSource = (held: unknown): Source => {
  const source = sources.get(held as object)
  if (!source) throw new Error('[Phone] Not something that a worklet can take')
  return source
}
export const createValueInRealm = (held: unknown, world: JavaScriptRealm) => findTransferableSource(held).make(world)

/** Returns a `Source` that creates its value only once in each realm. */
export const createSourcePerRealm = (make: Source['make']): Source => {
  const known = new Map<JavaScriptRealm, unknown>()
  return {
    make: (world) => {
      if (!known.has(world)) known.set(world, make(world))
      return known.get(world)
    },
  }
}

export const createTransferableValue = (value: unknown) => createTransferable({ make: () => value })

const fill = (world: JavaScriptRealm, props: Props) => {
  const object = new world.Object()
  for (const [key, held] of Object.entries(props)) object[key] = createValueInRealm(held, world)
  return object
}

export const createTransferableObject = (props: Props, isKept = false) => {
  const make = (world: JavaScriptRealm) => fill(world, props)
  return createTransferable(isKept ? createSourcePerRealm(make) : { make })
}
export const createTransferableWorklet = (props: Props) =>
  createTransferable(createSourcePerRealm((world) => world.__valueUnpacker(fill(world, props), 'Worklet')))
export const createTransferableArray = (items: unknown[]) =>
  createTransferable({ make: (world) => world.Array.from(items.map((item) => createValueInRealm(item, world))) })

/** Returns an object that represents a function. Only the function's own realm can call the function. */
export const createTransferableFunction = (own: JavaScriptRealm, value: () => unknown, name?: string) => {
  const source = createSourcePerRealm((world) => {
    if (world === own) return value
    const guard = world.__remoteFunctionUnpacker(name || value.name)
    sources.set(guard, source)
    return guard
  })
  return createTransferable(source)
}

/** Creates a value that the application and the animations can both read and change. */
export const createTransferableState = (first: unknown, isFixed: boolean) => {
  const cell = { value: first, isFixed }
  const source: Source = {
    make: (world) => {
      const held = new world.Object()
      held.__serializableRef = true
      sources.set(held, source)
      cells.set(held, cell)
      return world.__synchronizableUnpacker(held, isFixed)
    },
  }
  const held = createTransferable(source)
  cells.set(held, cell)
  return held
}

interface Cell {
  value: unknown
  isFixed: boolean
}
const cells = new WeakMap<object, Cell>()
export const readTransferableState = (held: object, world: JavaScriptRealm) => {
  const cell = cells.get(held)
  return cell?.isFixed ? cell.value : createValueInRealm(cell?.value, world)
}
export const writeTransferableState = (held: object, value: unknown) => {
  Object.assign(cells.get(held) ?? {}, { value })
}
