import type * as native from './fetch-page'

export const fetchPage: typeof native.fetchPage = (address, options) => fetch(address, options)
