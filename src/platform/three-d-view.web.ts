import type * as native from './three-d-view'

export const has3dView: typeof native.has3dView = () => false
