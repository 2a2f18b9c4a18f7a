import { api } from '@/api/rest'
import { useFetchOnMount } from './use-fetch-on-mount'

export const useFaqAnswer = (pageId: string) => {
  const { answer: page, hasFailed, fetchAgain } = useFetchOnMount(() => api.support.faq.quentra.get$(pageId))
  return { page, hasFailed, fetchAgain }
}
