import { useIsFocused } from '@react-navigation/native'
import { Activity, type ReactNode, startTransition, useEffect, useState } from 'react'
import { runAfterFirstScreen } from '@/core/first-screen'

const LONGEST_WAIT = 10_000

interface TabContentProps {
  /** A long list measures its rows before it shows them: it has to run before its first visit. */
  runsAhead: boolean
  children: ReactNode
}

/**
 * Draws a tab in idle time before its first visit, and loads its code: the visit then shows it within a frame.
 * Unless it runs ahead, nothing of it runs until then, so it asks the back end for nothing.
 */
export const TabContent = ({ runsAhead, children }: TabContentProps) => {
  const isFocused = useIsFocused()
  const [isRunning, setIsRunning] = useState(isFocused)
  if (isFocused && !isRunning) setIsRunning(true)

  useEffect(() => {
    if (runsAhead) return runAfterFirstScreen(() => startTransition(() => setIsRunning(true)), LONGEST_WAIT)
  }, [runsAhead])

  return <Activity mode={isRunning ? 'visible' : 'hidden'}>{children}</Activity>
}
