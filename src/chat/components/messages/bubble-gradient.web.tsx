import type * as native from './bubble-gradient'

/** Uses CSS. The gradient library would measure each message first, and then render it again. */
export const BubbleGradient: typeof native.BubbleGradient = ({ colors: [from, to] }) => (
  <div
    style={{
      background: `linear-gradient(100deg, ${from} 3%, ${to}a6 120%)`,
      borderRadius: 'inherit',
      inset: 0,
      position: 'absolute',
      zIndex: -1, // keeps the gradient behind the text
    }}
  />
)
