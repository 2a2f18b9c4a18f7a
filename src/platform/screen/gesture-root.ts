/** What phones need around all gestures. Browsers don't, so there nobody waits for the library. */
export { GestureHandlerRootView as GestureRoot } from 'react-native-gesture-handler'
