import { useEffect, useState } from 'react'
import { useIsUnityEnabled } from '@/hooks'

/** In ms. When nothing covers the 3D view any more, the view becomes visible after this time. */
const RETURN_TIME = 300

/**
 * Whether the totem is visible in the 3D view. If something covers the tabs, the 3D view is hidden. Screens then show
 * pictures of the totem.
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
