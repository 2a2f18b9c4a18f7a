import type * as native from './announce-to-screen-reader'

/** Browsers follow alerts and lists of messages by themselves. */
export const announceToScreenReader: typeof native.announceToScreenReader = () => {}
