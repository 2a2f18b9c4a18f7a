import { api } from '@/api/rest'
import { useReading } from './use-reading'

export const useAnswer = (pageId: string) => {
  const { answer: page, hasFailed, readAgain } = useReading(() => api.support.faq.quentra.get$(pageId))
  return { page, hasFailed, readAgain }
}
