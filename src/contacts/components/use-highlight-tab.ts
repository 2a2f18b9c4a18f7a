import { useIsFocused } from '@react-navigation/native'
import { useEffect } from 'react'
import { Session } from '@/core/session'
import { useStream } from '@/hooks'
import { currentTabSubject, type Tabs } from './current-tab'

/** Lights the screen's tab up in the header while the screen is in front of the user. */
export const useHighlightTab = (tab: Tabs) => {
  const isFocused = useIsFocused()
  const isActive = useStream(Session.active$)

  useEffect(() => {
    if (isFocused && isActive) currentTabSubject.next(tab)
  }, [isFocused, isActive, tab])
}
