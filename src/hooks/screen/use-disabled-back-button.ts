import { useEffect, useRef } from 'react'
import { onBackKey } from '@/platform/back-key'

/** Keeps the phone's back button from leaving the screen. Only the first `allowBack` counts. */
export const useDisabledBackButton = (allowBack = false) => {
  const isAllowed = useRef(allowBack).current

  useEffect(() => (isAllowed ? undefined : onBackKey(() => true)), [isAllowed])
}
