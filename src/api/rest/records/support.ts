import {
  listOf,
  listOrEmpty,
  optional,
  parseNonEmptyString,
  parseString,
  recordOf,
  responseParser,
  withDefault,
} from '@/core/utilities/parsing'

export interface FaqIndex {
  faq: { title: string; items: { title: string; items: { title: string; 'page-id': string }[] }[] }
}

export const parseFaqIndex = responseParser<FaqIndex>({
  faq: recordOf({
    title: withDefault('', parseString),
    items: listOf(
      recordOf({
        title: parseNonEmptyString,
        items: listOrEmpty(recordOf({ title: parseNonEmptyString, 'page-id': parseNonEmptyString })),
      }),
    ),
  }),
})

export interface FaqPage {
  title: string
  text: string
  action?: { uri: string; text: string }
}

export const parseFaqPage = responseParser<FaqPage>({
  title: withDefault('', parseString),
  text: parseString,
  action: optional(recordOf({ uri: parseString, text: parseString })),
})
