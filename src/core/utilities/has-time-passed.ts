/**
 * Whether at least `milliseconds` have passed since the timestamp `since`. Also true if the phone's clock was set back
 * that far.
 */
export const hasTimePassed = (since: number, milliseconds: number) => Math.abs(Date.now() - since) >= milliseconds
