import type * as native from './screen-reader'

/** Browsers don't tell. */
export const useHasScreenReader: typeof native.useHasScreenReader = () => false
