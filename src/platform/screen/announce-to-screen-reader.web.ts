import type * as native from './announce-to-screen-reader'

/** Does nothing. In browsers, screen readers announce elements with the role "alert", "status" or "log". */
export const announceToScreenReader: typeof native.announceToScreenReader = () => {}
