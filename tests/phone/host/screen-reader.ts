const spoken = document.createElement('output')

/** What a screen reader says although nobody has touched it. */
export const speak = (text: string) => {
  spoken.ariaLabel = text
  document.body.append(spoken)
}
