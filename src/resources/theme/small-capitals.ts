import type { TextStyle } from 'react-native'

/** The voice of the quiz and of everything before sign-in. */
export const smallCapitals: TextStyle = { fontVariant: ['small-caps'], textTransform: 'lowercase' }
