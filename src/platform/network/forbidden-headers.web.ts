import type * as native from './forbidden-headers'

export const forbiddenHeaders: typeof native.forbiddenHeaders = ['user-agent', 'date']
