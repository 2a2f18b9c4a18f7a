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
 * Texts don't wait: the browser fetches a font when a text needs it. After those of the first texts the others follow,
 * so that no later text changes its look.
 */
export const useApplicationFonts: typeof native.useApplicationFonts = (fonts) => {
  if (!style.isConnected) declare(fonts)
  return true
}
