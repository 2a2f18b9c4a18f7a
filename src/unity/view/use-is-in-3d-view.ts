import { useEffect, useState } from 'react'
import { useIsUnityEnabled } from '@/hooks'

/** Until the 3D view comes out again. */
const RETURN_TIME = 300

/**
 * Whether the totem shows in the 3D view. That floats above everything, so it makes way for whatever covers the tabs:
 * screens then show pictures in its place.
 */
export const useIsIn3dView = (isCovered: boolean) => {
  const isEnabled = useIsUnityEnabled() ?? false
  const [isAway, setIsAway] = useState(isCovered)
  if (isCovered && !isAway) setIsAway(true)

  useEffect(() => {
    if (isCovered) return
    const timer = setTimeout(setIsAway, RETURN_TIME, false)
    return () => clearTimeout(timer)
  }, [isCovered])

  return isEnabled && !isAway
}
