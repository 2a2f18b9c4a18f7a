import { useFocusEffect } from '@react-navigation/native'
import { useCallback, useRef } from 'react'
import { context } from '@/context'
import type { AuthErrors } from '@/models/auth/auth-state'

/**
 * Calls `onError` for each authentication error while the screen is focused. After an earlier error, `onError` is
 * called when the screen gets the focus.
 */
export const useAuthError = (onError: (error: AuthErrors) => void) => {
  const tell = useRef(onError)
  tell.current = onError

  useFocusEffect(
    useCallback(() => {
      const following = context.auth.selectors.error$.subscribe((error) => {
        if (error) tell.current(error)
      })
      return () => following.unsubscribe()
    }, []),
  )
}
