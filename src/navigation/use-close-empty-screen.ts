import { useEffect } from 'react'
import { useCloseScreen } from './use-close-screen'

/**
 * Closes the screen when the record that the screen shows is undefined, for instance because the record was deleted.
 */
export const useCloseEmptyScreen = (record: unknown) => {
  const close = useCloseScreen()

  useEffect(() => {
    if (!record) close()
  })
}
