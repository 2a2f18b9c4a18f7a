import type * as native from './animate-next-layout'

export const animateNextLayout: typeof native.animateNextLayout = () => {}
