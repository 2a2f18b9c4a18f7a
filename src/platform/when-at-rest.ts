import { whenIdle } from './when-idle'

/** Waits until nothing moves. The returned function ends that. */
export const whenAtRest = (act: () => void) => whenIdle(act)
