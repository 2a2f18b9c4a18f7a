import type { ImageSourcePropType } from 'react-native'

/** For the application's own pictures that have to show within a frame. Phones have them all at hand. */
export const preloadBuiltInPictures = (_pictures: readonly ImageSourcePropType[]) => {}
