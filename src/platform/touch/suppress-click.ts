/** Call this when a touch becomes a drag or a long press. In browsers, it blocks the click at the end of the touch. */
export const suppressClick = () => {}
