import { useCallback, useState } from 'react'

export interface HappyJump {
  count: number
  /** To which side the totem leans: -1 is to the left. */
  lean: number
}

/** Each call makes the totem happy once. */
export const useHappyJumps = () => {
  const [cheer, setCheer] = useState<HappyJump>({ count: 0, lean: 0 })
  const makeHappy = useCallback((lean = 0) => setCheer(({ count }) => ({ count: count + 1, lean })), [])

  return { cheer, makeHappy }
}
