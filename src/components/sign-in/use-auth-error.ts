import { useFocusEffect } from '@react-navigation/native'
import { useCallback, useRef } from 'react'
import { context } from '@/context'
import type { AuthErrors } from '@/models/auth/auth-state'

/** Tells a screen in front of each failure to sign in or up, beginning with one that is already there. */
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
