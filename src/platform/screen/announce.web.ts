import type * as native from './announce'

/** Browsers follow lists of messages by themselves. */
export const announce: typeof native.announce = () => {}
