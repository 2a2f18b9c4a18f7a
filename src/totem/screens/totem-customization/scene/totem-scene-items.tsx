import { memo } from 'react'
import { Image, StyleSheet, View } from 'react-native'
import { RetryingImage } from '@/components/photo/retrying-image'
import { images } from '@/resources/images'
import { scaleSize } from '@/resources/theme'
import type { AppliedTreat } from './applied-treats'
import { ParallaxContainer } from './parallax-container'
import type { SkinClone } from './random-places'
import { SpringInImage } from './spring-in-image'

interface TotemSceneItemsProps {
  appliedTreats: AppliedTreat[]
  isPaused: boolean
}

/** Shows the effects of eaten treats. Most treats appear as pictures. Some add copies of the totem instead. */
export const TotemSceneItems = memo(({ appliedTreats, isPaused }: TotemSceneItemsProps) => (
  <>
    <View style={styles.clones}>
      {appliedTreats.map(({ key, skinClones = [] }) =>
        skinClones.map((clone, index) => <Clone key={`${key} ${clone.image}`} clone={clone} index={index} />),
      )}
    </View>
    <ParallaxContainer isPaused={isPaused}>
      {appliedTreats.map(({ key, name, image, styles: place }) => {
        if (!place) return null
        const { scale, rotation, isLarge, ...frame } = place
        const style = [styles.treat, frame, isLarge && styles.large]
        return isLarge ? (
          <View key={key} style={[style, { transform: [{ scale }, { rotate: `${rotation}deg` }] }]}>
            <RetryingImage source={image} accessibilityLabel={name} contentFit="contain" style={styles.fill} />
          </View>
        ) : (
          <SpringInImage key={key} source={image} name={name} animateToSize={scale} rotation={rotation} style={style} />
        )
      })}
    </ParallaxContainer>
  </>
))

const bubbles = [images.dialogIcon0, images.dialogIcon1, images.dialogIcon2]

const Clone = ({ clone, index }: { clone: SkinClone; index: number }) => (
  <View style={[styles.clone, { bottom: clone.bottom, left: clone.left, transform: [{ scale: clone.scale }] }]}>
    <RetryingImage source={clone.image} contentFit="contain" style={styles.fill} />
    <Image source={bubbles[index % bubbles.length]} style={[styles.bubble, clone.dialogIconStyles]} />
  </View>
)

const styles = StyleSheet.create({
  clones: { ...StyleSheet.absoluteFill, pointerEvents: 'none', zIndex: -1 },
  clone: { height: scaleSize(214), position: 'absolute', width: scaleSize(230) },
  bubble: { height: scaleSize(33), position: 'absolute', width: scaleSize(43) },
  treat: { position: 'absolute', zIndex: 2 },
  large: { zIndex: 1 },
  fill: { flex: 1 },
})
