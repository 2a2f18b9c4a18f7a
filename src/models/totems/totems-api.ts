import { api } from '@/api/rest'
import type { TotemsConfig } from '@/api/rest/records'
import { inTime } from '@/models/catalogue/in-time'

const hasTotems = (answer: TotemsConfig) => Array.isArray(answer?.totems) && answer.totems.length > 0

export const apiGetTotemsConfig = () => api.totems.config.get$().pipe(inTime(hasTotems))

export const apiGetTotemStatesConfig = () => api.totems.state.config.get$()

export const totemsApi = { apiGetTotemsConfig, apiGetTotemStatesConfig }

export type TotemsApi = typeof totemsApi
