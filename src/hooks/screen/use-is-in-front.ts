import { NavigationContext } from '@react-navigation/native'
import { useCallback, useContext, useSyncExternalStore } from 'react'

/** Whether the screen around the caller is the one in front. What stands outside of all screens always is. */
export const useIsInFront = () => {
  const navigation = useContext(NavigationContext)
  const follow = useCallback(
    (redraw: () => void) => {
      const stops = (['focus', 'blur'] as const).map((event) => navigation?.addListener(event, redraw))
      return () => {
        for (const stop of stops) stop?.()
      }
    },
    [navigation],
  )
  return useSyncExternalStore(follow, () => navigation?.isFocused() ?? true)
}
