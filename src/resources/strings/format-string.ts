type Value = string | number

/** One value for each placeholder in the text. If a value is missing, TypeScript reports an error. */
type Values<Text extends string, Allowed> = Text extends `${string}{1}${string}`
  ? [Allowed, Allowed]
  : Text extends `${string}{0}${string}`
    ? [Allowed]
    : []

/**
 * Replaces {0} and {1} in a text with the values. If a value is a React element, returns a list for a text component.
 * Each element then needs a `key`.
 */
export function formatString<Text extends string>(text: Text, ...values: Values<Text, Value>): string
export function formatString<Text extends string, Element extends object>(
  text: Text,
  ...values: Values<Text, Value | Element>
): (Value | Element)[]
export function formatString(text: string, ...values: (Value | object)[]) {
  const pieces = text
    .split(/\{([01])\}/) // every second piece is the number of a placeholder
    .map((piece, place) => (place % 2 === 0 ? piece : (values[Number(piece)] ?? '')))
    .filter((piece) => piece !== '')
  return pieces.some((piece) => typeof piece === 'object') ? pieces : pieces.join('')
}
