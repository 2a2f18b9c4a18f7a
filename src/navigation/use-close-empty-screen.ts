import { useEffect } from 'react'
import { useCloseScreen } from './use-close-screen'

/** A screen that has lost what it is about closes itself. */
export const useCloseEmptyScreen = (record: unknown) => {
  const close = useCloseScreen()

  useEffect(() => {
    if (!record) close()
  })
}
