import { useIsFocused } from '@react-navigation/native'
import { Activity, type ReactNode, startTransition, useEffect, useState } from 'react'
import { runAfterFirstScreen } from '@/core/first-screen'

const LONGEST_WAIT = 10_000

interface TabContentProps {
  /** Whether the tab's effects run before the user opens the tab. Long lists need this to measure their rows. */
  runsAhead: boolean
  children: ReactNode
}

/**
 * Renders a tab in advance, so that it opens at once. Effects, such as requests, wait until the user opens the tab,
 * unless `runsAhead` is true.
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
