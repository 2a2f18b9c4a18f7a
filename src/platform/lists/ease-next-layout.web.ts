import type * as native from './ease-next-layout'

export const easeNextLayout: typeof native.easeNextLayout = () => {}
