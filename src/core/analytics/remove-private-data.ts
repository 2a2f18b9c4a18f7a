/** What a push says to the person; often it is somebody's message. */
const wordsOfPushes = ['title', 'text', 'replyHint']

/** Whom a link is about. Anything else in its query may be a token. */
const isAboutSomebody = (parameter: string) => /^(userId|groupId)=/.test(parameter)

const withHarmlessQueries = (text: string) =>
  text.replace(/(\w+:\/\/[^\s?#]*)(?:\?([^\s#]*))?(?:#\S*)?/g, (_, page: string, query = '') =>
    [page, query.split('&').filter(isAboutSomebody).join('&')].filter(Boolean).join('?'),
  )

/** The fields without what is nobody's business, however deep it lies. */
export const removePrivateData = (fields: object = {}): object =>
  JSON.parse(
    JSON.stringify(fields, (key, value) => {
      if (wordsOfPushes.includes(key)) return undefined
      return typeof value === 'string' ? withHarmlessQueries(value) : value
    }),
  )
