/** What a text says that should be JSON, but comes from outside; nothing when it isn't. */
export const parseIfJson = (text: string) => {
  try {
    return JSON.parse(text)
  } catch {
    return undefined
  }
}
