import { createContext, use } from 'react'

/** Whether the card around a view is the one that is looked at. */
export const IsInFront = createContext(false)

export const useIsInFront = () => use(IsInFront)
