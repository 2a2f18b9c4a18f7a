/** Calls the listener when the escape key is pressed, which phones don't have; the returned function ends that. */
export const onEscapeKey = (_listener: () => void) => () => {}
