import { whenIdle } from './when-idle'

/** Runs an action a little later, so that it doesn't delay more urgent work. Returns a function to cancel it. */
export const runWhenIdle = (act: () => void) => whenIdle(act)
