/** On phones, this component has to enclose all gestures. Browsers don't need it. */
export { GestureHandlerRootView as GestureRoot } from 'react-native-gesture-handler'
