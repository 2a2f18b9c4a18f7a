import { useDeferredValue } from 'react'

/** Returns the value with a delay. A change is rendered when there is time for it. */
export const useDelayedValue = useDeferredValue
