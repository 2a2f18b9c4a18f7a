/** The fields of a push that contain text, such as another person's message. */
const textsOfPushes = ['title', 'text', 'replyHint']

/**
 * Whether a query parameter is the id of a person or group. Other parameters are removed, because they may be tokens.
 */
const isIdParameter = (parameter: string) => /^(userId|groupId)=/.test(parameter)

const withHarmlessQueries = (text: string) =>
  text.replace(/(\w+:\/\/[^\s?#]*)(?:\?([^\s#]*))?(?:#\S*)?/g, (_, page: string, query = '') =>
    [page, query.split('&').filter(isIdParameter).join('&')].filter(Boolean).join('?'),
  )

/**
 * Returns a copy without private data. Removes the texts of pushes, and the fragments of URLs. Removes query
 * parameters, except the ids of people and groups.
 */
export const removePrivateData = (fields: object = {}): object =>
  JSON.parse(
    JSON.stringify(fields, (key, value) => {
      if (textsOfPushes.includes(key)) return undefined
      return typeof value === 'string' ? withHarmlessQueries(value) : value
    }),
  )
