import { useIsFocused } from '@react-navigation/native'
import { Activity, type ReactNode, useState } from 'react'

/**
 * Draws a tab in idle time before its first visit, and loads its code: the visit then shows it within a frame.
 * Until then nothing of it runs, so it asks the back end for nothing.
 */
export const TabContent = ({ children }: { children: ReactNode }) => {
  const isFocused = useIsFocused()
  const [wasVisited, setWasVisited] = useState(isFocused)
  if (isFocused && !wasVisited) setWasVisited(true)

  return <Activity mode={wasVisited ? 'visible' : 'hidden'}>{children}</Activity>
}
