import { createHash } from 'node:crypto'

/** Picks from lists so that the same seed always gives the same picture. */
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
