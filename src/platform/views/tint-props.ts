import type { ImageProps } from 'expo-image'

type Tinted = Pick<ImageProps, 'tintColor' | 'style'>

/** Returns the properties that give an image a single colour. */
export const getTintProps = ({ tintColor, style }: Tinted): Tinted => ({ tintColor, style })
