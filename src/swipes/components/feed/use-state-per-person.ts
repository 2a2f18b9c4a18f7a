import { useState } from 'react'

/** Like `useState`, but starts again with `initial` when `userId` changes. Browsers reuse a card for other people. */
export const useStatePerPerson = (userId: string, initial: number) => {
  const [held, setHeld] = useState({ userId, value: initial })
  const value = held.userId === userId ? held.value : initial
  return [value, (next: number) => setHeld({ userId, value: next })] as const
}
