import type * as native from './fonts'

const style = document.createElement('style')

const loadAll = () => document.fonts.forEach((font) => void font.load().catch(() => {}))

const declare = (fonts: Parameters<typeof native.useApplicationFonts>[0]) => {
  style.textContent = Object.entries(fonts)
    .map(([family, file]) => `@font-face { font-family: "${family}"; src: url("${file}"); font-display: swap }`)
    .join('\n')
  document.head.append(style)
  document.fonts.addEventListener('loadingdone', loadAll, { once: true })
}

/**
 * Always returns true, because browsers show texts in another font until the right font has loaded. When the first
 * fonts have loaded, this loads all others.
 */
export const useApplicationFonts: typeof native.useApplicationFonts = (fonts) => {
  if (!style.isConnected) declare(fonts)
  return true
}
