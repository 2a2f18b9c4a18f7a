import type * as native from './fonts'

/** By then the first screen stands. */
const REST_AFTER = 2000

const style = document.createElement('style')

const declare = (fonts: Parameters<typeof native.useOwnFonts>[0]) => {
  style.textContent = Object.entries(fonts)
    .map(([family, file]) => `@font-face { font-family: "${family}"; src: url("${file}"); font-display: swap }`)
    .join('\n')
  document.head.append(style)
  setTimeout(() => document.fonts.forEach((font) => void font.load().catch(() => {})), REST_AFTER)
}

/** Texts don't wait: the browser fetches a font when a text needs it. The others follow, so that no later text changes. */
export const useOwnFonts: typeof native.useOwnFonts = (fonts) => {
  if (!style.isConnected) declare(fonts)
  return true
}
