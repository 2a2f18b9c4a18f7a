import { answerOf, key, listOf, optional, or, recordOf, someOf, text } from '@/core/utilities/reading'

export interface FaqIndex {
  faq: { title: string; items: { title: string; items: { title: string; 'page-id': string }[] }[] }
}

export const parseFaqIndex = answerOf<FaqIndex>({
  faq: recordOf({
    title: or('', text),
    items: listOf(recordOf({ title: key, items: someOf(recordOf({ title: key, 'page-id': key })) })),
  }),
})

export interface FaqPage {
  title: string
  text: string
  action?: { uri: string; text: string }
}

export const parseFaqPage = answerOf<FaqPage>({
  title: or('', text),
  text,
  action: optional(recordOf({ uri: text, text })),
})
