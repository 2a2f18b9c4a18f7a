import type * as native from './tint-props'

const BLACK = ['black', '#000000']
const blackened = { filter: 'brightness(0)' }

/** Uses a CSS filter for black, because the image component's own tint is slow while the image moves. */
export const getTintProps: typeof native.getTintProps = ({ tintColor, style }) =>
  typeof tintColor === 'string' && BLACK.includes(tintColor) ? { style: [style, blackened] } : { tintColor, style }
