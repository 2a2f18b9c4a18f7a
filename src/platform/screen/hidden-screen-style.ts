import type { ViewStyle } from 'react-native'

/** For a screen behind others. The phone takes it out of its window by itself. */
export const hiddenScreenStyle: ViewStyle = {}
