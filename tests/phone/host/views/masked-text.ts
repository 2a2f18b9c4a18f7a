import type { ViewRenderer } from '../drawing/native-view'

/** A text that is filled with a gradient. Other masks aren't supported. */
export const maskedTextView: ViewRenderer = {
  place: ({ element }) => {
    const [texts, ...content] = element.children
    const gradient = content
      .map((part) => part.querySelector<HTMLElement>('[style*=gradient]') ?? (part as HTMLElement))
      .find(({ style }) => style.backgroundImage)
    if (!texts || !gradient) return
    const { backgroundImage } = gradient.style
    for (const text of texts.querySelectorAll('p')) {
      Object.assign(text.style, { backgroundImage, backgroundClip: 'text', color: 'transparent' })
    }
    gradient.style.backgroundSize = '0 0' // shows the gradient only in the letters
  },
}
