/** What a push says to the person; often it is somebody's message. */
const wordsOfPushes = ['title', 'text', 'replyHint']

/** The query of an address may hold a token. */
const withoutQueries = (text: string) => text.replace(/(\w+:\/\/[^\s?#]*)[?#]\S*/g, '$1')

/** The fields without what is nobody's business, however deep it lies. */
export const harmlessFields = (fields: object = {}): object =>
  JSON.parse(
    JSON.stringify(fields, (key, value) => {
      if (wordsOfPushes.includes(key)) return undefined
      return typeof value === 'string' ? withoutQueries(value) : value
    }),
  )
