import type * as native from './screen-reader'

/** Always false, because browsers don't tell pages about screen readers. */
export const useIsScreenReaderOn: typeof native.useIsScreenReaderOn = () => false
