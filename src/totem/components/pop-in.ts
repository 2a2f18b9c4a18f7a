/** One thing after the other: each pops up after its delay, in milliseconds. */
export const popIn = (animationDelay: number) =>
  ({
    animationName: {
      from: { opacity: 0, transform: [{ scale: 0.3 }] },
      '55%': { opacity: 1, transform: [{ scale: 1.12 }] },
      '80%': { opacity: 1, transform: [{ scale: 0.97 }] },
      to: { opacity: 1, transform: [{ scale: 1 }] },
    },
    animationDelay,
    animationDuration: 500,
    animationFillMode: 'both',
  }) as const
