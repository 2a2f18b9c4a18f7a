import { useState } from 'react'

/** A state that begins anew with each person: in a browser the view of a card passes from one to another. */
export const useStatePerPerson = (userId: string, initial: number) => {
  const [held, setHeld] = useState({ userId, value: initial })
  const value = held.userId === userId ? held.value : initial
  return [value, (next: number) => setHeld({ userId, value: next })] as const
}
