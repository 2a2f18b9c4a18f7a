import type * as native from './bubble-gradient'

/** The gradient library would draw each message twice: it has to know its size. */
export const BubbleGradient: typeof native.BubbleGradient = ({ colors: [from, to] }) => (
  <div
    style={{
      background: `linear-gradient(100deg, ${from} 3%, ${to}a6 120%)`,
      borderRadius: 'inherit',
      inset: 0,
      position: 'absolute',
      zIndex: -1, // beneath the text, which has no place of its own
    }}
  />
)
