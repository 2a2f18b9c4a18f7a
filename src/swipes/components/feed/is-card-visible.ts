import { createContext, use } from 'react'

/** A React context. Its value is true only in the visible card, and only while the feed is the focused screen. */
export const CardVisibilityContext = createContext(false)

export const useIsCardVisible = () => use(CardVisibilityContext)
