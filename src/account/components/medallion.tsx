import type { ReactNode } from 'react'
import { ImageBackground, StyleSheet } from 'react-native'
import { images } from '@/resources/images'

/** The seal of an achievement, with what was achieved on it. */
export const Medallion = ({ children }: { children: ReactNode }) => (
  <ImageBackground source={images.levelBg} style={styles.medallion}>
    {children}
  </ImageBackground>
)

const styles = StyleSheet.create({
  medallion: { alignItems: 'center', height: 150, justifyContent: 'center', width: 150 },
})
