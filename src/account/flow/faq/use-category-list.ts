import { api } from '@/api/rest'
import type { FaqIndex } from '@/api/rest/records'
import { useReading } from './use-reading'

const isUsable = (index?: Partial<FaqIndex>) => Array.isArray(index?.faq?.items)

/** The kinds of questions that are answered. */
export const useCategoryList = () => {
  const { answer, hasFailed, readAgain } = useReading(() => api.support.faq.quentra.index$(), isUsable)
  return { title: answer?.faq.title ?? '', categories: answer?.faq.items, hasFailed, readAgain }
}
