/** Whether the phone is set to show less motion. Read once, at the start. */
export { useReducedMotion } from 'react-native-reanimated'
