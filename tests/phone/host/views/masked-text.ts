import type { ViewRenderer } from '../drawing/native-view'

/** A text that a gradient shines through. Other masks are left out. */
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
    gradient.style.backgroundSize = '0 0' // it shows in the letters only
  },
}
