import { useDeferredValue } from 'react'

/** Follows a value once there is time for what it changes. */
export const useDelayedValue = useDeferredValue
