import type { Anything, Props } from '../drawing/family'

/** The globals of a frame. */
export type World = Anything

/** Something on its way between the two worlds: how it is made anew in either. */
interface Source {
  make(world: World): unknown
}

const sources = new WeakMap<object, Source>()

/** What the application holds of it. */
export const handle = (source: Source) => {
  const held = { __serializableRef: true }
  sources.set(held, source)
  return held
}

export const sourceOf = (held: unknown): Source => {
  const source = sources.get(held as object)
  if (!source) throw new Error('[Phone] Not something that a worklet can take')
  return source
}
export const made = (held: unknown, world: World) => sourceOf(held).make(world)

/** Made once for each world. */
export const lasting = (make: Source['make']): Source => {
  const known = new Map<World, unknown>()
  return {
    make: (world) => {
      if (!known.has(world)) known.set(world, make(world))
      return known.get(world)
    },
  }
}

export const plain = (value: unknown) => handle({ make: () => value })

const fill = (world: World, props: Props) => {
  const object = new world.Object()
  for (const [key, held] of Object.entries(props)) object[key] = made(held, world)
  return object
}

export const objectHandle = (props: Props, isKept = false) => {
  const make = (world: World) => fill(world, props)
  return handle(isKept ? lasting(make) : { make })
}
export const workletHandle = (props: Props) =>
  handle(lasting((world) => world.__valueUnpacker(fill(world, props), 'Worklet')))
export const arrayHandle = (items: unknown[]) =>
  handle({ make: (world) => world.Array.from(items.map((item) => made(item, world))) })

/** A function of one world can't be called in the other, only sent back. */
export const functionHandle = (own: World, value: () => unknown, name?: string) => {
  const source = lasting((world) => {
    if (world === own) return value
    const guard = world.__remoteFunctionUnpacker(name || value.name)
    sources.set(guard, source)
    return guard
  })
  return handle(source)
}

/** A value that both worlds may read and change. */
export const synchronizable = (first: unknown, isFixed: boolean) => {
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
  const held = handle(source)
  cells.set(held, cell)
  return held
}

interface Cell {
  value: unknown
  isFixed: boolean
}
const cells = new WeakMap<object, Cell>()
export const readCell = (held: object, world: World) => {
  const cell = cells.get(held)
  return cell?.isFixed ? cell.value : made(cell?.value, world)
}
export const writeCell = (held: object, value: unknown) => {
  Object.assign(cells.get(held) ?? {}, { value })
}
