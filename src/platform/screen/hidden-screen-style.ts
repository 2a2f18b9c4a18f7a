import type { ViewStyle } from 'react-native'

/** The style of a hidden screen or tab. On phones it is empty, because they never draw hidden views. */
export const hiddenScreenStyle: ViewStyle = {}
