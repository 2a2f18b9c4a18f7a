import { api } from '@/api/rest'
import { useReading } from './use-reading'

/** The kinds of questions that are answered. */
export const useCategoryList = () => {
  const { answer, hasFailed, readAgain } = useReading(() => api.support.faq.quentra.index$())
  return { title: answer?.faq.title ?? '', categories: answer?.faq.items, hasFailed, readAgain }
}
