type Value = string | number

/** One value for each placeholder of the text, so that a forgotten one doesn't compile. */
type Values<Text extends string, Allowed> = Text extends `${string}{1}${string}`
  ? [Allowed, Allowed]
  : Text extends `${string}{0}${string}`
    ? [Allowed]
    : []

/**
 * Puts the values in the places of {0} and {1}. With an element among them, such as a tappable word, the result is the
 * list of pieces to show inside one text; React wants a key on each element then.
 */
export function formatString<Text extends string>(text: Text, ...values: Values<Text, Value>): string
export function formatString<Text extends string, Element extends object>(
  text: Text,
  ...values: Values<Text, Value | Element>
): (Value | Element)[]
export function formatString(text: string, ...values: (Value | object)[]) {
  const pieces = text
    .split(/\{([01])\}/) // texts, with the placeholders' numbers between them
    .map((piece, place) => (place % 2 === 0 ? piece : (values[Number(piece)] ?? '')))
    .filter((piece) => piece !== '')
  return pieces.some((piece) => typeof piece === 'object') ? pieces : pieces.join('')
}
