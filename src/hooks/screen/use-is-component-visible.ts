import { useEffect, useState } from 'react'

/** Whether the calling component is visible. False while React's `Activity` hides the component. */
export const useIsComponentVisible = () => {
  const [isRunning, setIsRunning] = useState(false)
  useEffect(() => {
    setIsRunning(true)
    return () => setIsRunning(false)
  }, [])
  return isRunning
}
