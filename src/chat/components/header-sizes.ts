import { hasNotch, scaleSize, topInset } from '@/resources/theme'

export const headerPaddingTop = hasNotch ? topInset : topInset + 10
export const headerHeightWithoutPadding = scaleSize(70)
/** The height of a chat's header when it isn't pulled down. The messages begin below it. */
export const headerHeightWithPadding = headerHeightWithoutPadding + headerPaddingTop
