import type * as native from './random-uuid'

export const randomUUID: typeof native.randomUUID = () => crypto.randomUUID()
