import type { ImageSourcePropType } from 'react-native'

/**
 * Preloads pictures of the application in browsers, so that they appear at once. On phones, they are already installed.
 */
export const preloadBuiltInPictures = (_pictures: readonly ImageSourcePropType[]) => {}
