import { useEffect, useState } from 'react'

/** False in a part of a screen that is drawn ahead, or kept while another one stands in its place. */
export const useIsComponentVisible = () => {
  const [isRunning, setIsRunning] = useState(false)
  useEffect(() => {
    setIsRunning(true)
    return () => setIsRunning(false)
  }, [])
  return isRunning
}
