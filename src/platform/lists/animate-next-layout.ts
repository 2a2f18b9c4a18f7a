import { LayoutAnimation } from 'react-native'

/** Lets what changes its place in the next drawing glide there. */
export const animateNextLayout = () => LayoutAnimation.configureNext(LayoutAnimation.Presets.easeInEaseOut)
