import { useCallback, useState } from 'react'

export interface Cheer {
  count: number
  /** To which side the totem leans: -1 is to the left. */
  lean: number
}

/** Each call makes the totem happy once. */
export const useCheers = () => {
  const [cheer, setCheer] = useState<Cheer>({ count: 0, lean: 0 })
  const makeHappy = useCallback((lean = 0) => setCheer(({ count }) => ({ count: count + 1, lean })), [])

  return { cheer, makeHappy }
}
