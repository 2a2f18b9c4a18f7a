import { whenIdle } from './when-idle'

/** For what nobody waits for: it comes when there is time. The returned function takes it back. */
export const runWhenIdle = (act: () => void) => whenIdle(act)
