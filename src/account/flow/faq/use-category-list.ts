import { api } from '@/api/rest'
import { useFetchOnMount } from './use-fetch-on-mount'

export const useCategoryList = () => {
  const { answer, hasFailed, fetchAgain } = useFetchOnMount(() => api.support.faq.quentra.index$())
  return { title: answer?.faq.title ?? '', categories: answer?.faq.items, hasFailed, fetchAgain }
}
