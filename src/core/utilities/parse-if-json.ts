/** Parses a JSON text, or returns undefined if the text isn't valid JSON. */
export const parseIfJson = (text: string) => {
  try {
    return JSON.parse(text)
  } catch {
    return undefined
  }
}
