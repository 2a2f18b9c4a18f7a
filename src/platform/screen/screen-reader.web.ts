import type * as native from './screen-reader'

/** Browsers don't tell. */
export const useIsScreenReaderOn: typeof native.useIsScreenReaderOn = () => false
