import { LayoutAnimation } from 'react-native'

/** On phones, animates the layout changes of the next render. */
export const animateNextLayout = () => LayoutAnimation.configureNext(LayoutAnimation.Presets.easeInEaseOut)
