import { api } from '@/api/rest'
import type { FaqPage } from '@/api/rest/records'
import { useReading } from './use-reading'

const isUsable = (page?: Partial<FaqPage>) => typeof page?.text === 'string'

export const useAnswer = (pageId: string) => {
  const { answer: page, hasFailed, readAgain } = useReading(() => api.support.faq.quentra.get$(pageId), isUsable)
  return { page, hasFailed, readAgain }
}
