import { createContext, use } from 'react'

/** Whether the card around a view is the one that is looked at. */
export const CardVisibilityContext = createContext(false)

export const useIsCardVisible = () => use(CardVisibilityContext)
