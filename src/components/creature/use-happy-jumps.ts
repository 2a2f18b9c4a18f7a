import { useCallback, useState } from 'react'

export interface HappyJump {
  count: number
  /** How far the totem leans to a side while it jumps, from -1 (left) to 1 (right). */
  lean: number
}

/** Call `makeHappy` to let the totem jump for joy once. */
export const useHappyJumps = () => {
  const [cheer, setCheer] = useState<HappyJump>({ count: 0, lean: 0 })
  const makeHappy = useCallback((lean = 0) => setCheer(({ count }) => ({ count: count + 1, lean })), [])

  return { cheer, makeHappy }
}
