import { hasNotch, scaleSize, topInset } from '@/resources/theme'

export const headerPaddingTop = hasNotch ? topInset : topInset + 10
export const headerHeightWithoutPadding = scaleSize(70)
/** Of the closed header: the messages begin below it. */
export const headerHeightWithPadding = headerHeightWithoutPadding + headerPaddingTop
