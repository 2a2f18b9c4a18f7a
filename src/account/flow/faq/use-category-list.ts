import { api } from '@/api/rest'
import type { FaqIndex } from '@/api/rest/records'
import { useReading } from './use-reading'

const isUsable = (index?: Partial<FaqIndex>) => Array.isArray(index?.faq?.items)

/** An entry that says nothing is left out, and the others can be read. */
const readable = <Topic extends { title: string }>(topics: Topic[] = []) => topics.filter((topic) => topic?.title)

/** The kinds of questions that are answered. */
export const useCategoryList = () => {
  const { answer, hasFailed, readAgain } = useReading(() => api.support.faq.quentra.index$(), isUsable)
  const categories = answer && readable(answer.faq.items).map(({ title, items }) => ({ title, items: readable(items) }))
  return { title: answer?.faq.title ?? '', categories, hasFailed, readAgain }
}
