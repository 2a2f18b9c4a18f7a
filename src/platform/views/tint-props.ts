import type { ImageProps } from 'expo-image'

type Tinted = Pick<ImageProps, 'tintColor' | 'style'>

/** How a picture view takes its tint. */
export const getTintProps = ({ tintColor, style }: Tinted): Tinted => ({ tintColor, style })
