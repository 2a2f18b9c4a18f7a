import type * as native from './restart'

export const restartApplication: typeof native.restartApplication = () => globalThis.location.reload()
