import type * as native from './haptics'

export const tick: typeof native.tick = () => {}
export const bump: typeof native.bump = () => {}
