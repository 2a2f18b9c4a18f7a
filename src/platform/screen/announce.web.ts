import type * as native from './announce'

/** Browsers follow alerts and lists of messages by themselves. */
export const announce: typeof native.announce = () => {}
