import { createHash } from 'node:crypto'

/**
 * Creates a random generator that always gives the same values for a seed. `number` returns at least 0 and less than 1.
 */
export const createSeededRandom = (seed: string) => {
  const bytes = createHash('sha256').update(seed).digest()
  let next = 0
  const number = () => {
    next = (next + 1) % bytes.length
    return (bytes[next] ?? 0) / 256
  }
  const pick = <const T extends readonly [unknown, ...unknown[]]>(list: T): T[number] =>
    list[Math.floor(number() * list.length)]
  return { number, pick }
}
