export const fadeInStyle = {
  animationName: { from: { opacity: 0 }, to: { opacity: 1 } },
  animationDuration: 400,
  animationFillMode: 'both',
} as const
