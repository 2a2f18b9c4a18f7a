/** In browsers, calls the listener when the user presses the Escape key. Returns a function to unsubscribe. */
export const onEscapeKey = (_listener: () => void) => () => {}
