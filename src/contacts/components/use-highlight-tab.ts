import { useIsFocused } from '@react-navigation/native'
import { useEffect } from 'react'
import { Session } from '@/core/session'
import { useStream } from '@/hooks'
import { currentTabSubject, type Tabs } from './current-tab'

/** Highlights the screen's tab in the header as soon as the screen is visible. */
export const useHighlightTab = (tab: Tabs) => {
  const isFocused = useIsFocused()
  const isActive = useStream(Session.active$)

  useEffect(() => {
    if (isFocused && isActive) currentTabSubject.next(tab)
  }, [isFocused, isActive, tab])
}
