import type * as native from './tint-props'

const BLACK = ['black', '#000000']
const blackened = { filter: 'brightness(0)' }

/** The view tints by a drawing of its own, which costs frames wherever the picture moves. A black shape needs none. */
export const getTintProps: typeof native.getTintProps = ({ tintColor, style }) =>
  typeof tintColor === 'string' && BLACK.includes(tintColor) ? { style: [style, blackened] } : { tintColor, style }
