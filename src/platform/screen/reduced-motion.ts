/** Whether the user has switched animations off in the phone's settings. The setting is read once, at launch. */
export { useReducedMotion } from 'react-native-reanimated'
