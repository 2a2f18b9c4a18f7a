import { BlurView } from 'expo-blur'
import { Image, StyleSheet, View } from 'react-native'
import Animated from 'react-native-reanimated'
import { UserPhoto } from '@/components/photo/user-photo'
import { UnityManager } from '@/engine/unity-manager'
import { useStream } from '@/hooks'
import type { UserDetails } from '@/models/people/user-details'
import { platformName } from '@/platform/device/platform-name'
import { useReducedMotion } from '@/platform/screen/reduced-motion'
import { images } from '@/resources/images'
import { chatHeaderAvatarSize, deviceWidth } from '@/resources/theme'
import { GradientBorder } from './gradient-border'

export type MatchedUser = Pick<UserDetails, 'id' | 'name' | 'thumbnail' | 'thumbnailType'>

interface FrameProps {
  user: MatchedUser
  /** The person's name for screen readers. Left out for the user's own photo. */
  label?: string
  isSuper: boolean
}

const Frame = ({ user, label, isSuper }: FrameProps) =>
  isSuper ? (
    <GradientBorder {...borderStyles}>
      <UserPhoto user={user} label={label} size={chatHeaderAvatarSize} style={styles.superPhoto} />
    </GradientBorder>
  ) : (
    <View style={styles.frame}>
      {platformName() === 'ios' && <BlurView tint="light" intensity={16} style={StyleSheet.absoluteFill} />}
      <UserPhoto user={user} label={label} size={chatHeaderAvatarSize} style={styles.photo} />
    </View>
  )

interface PhotoPairProps {
  currentUser: MatchedUser
  matchedUser: MatchedUser
  isSuper: boolean
}

/** Two photos that move in from both sides, and a heart. The animation starts after the loading screen has closed. */
export const MatchedPhotos = ({ currentUser, matchedUser, isSuper }: PhotoPairProps) => {
  const isCalm = useReducedMotion()
  const animationPlayState = useStream(UnityManager.canShowUnityScene$) ? 'running' : 'paused'

  return (
    <View style={styles.row}>
      <Animated.View style={!isCalm && { ...flightFrom(-1), animationPlayState }}>
        <View style={styles.left}>
          <Frame user={currentUser} isSuper={isSuper} />
        </View>
      </Animated.View>
      <Animated.View style={!isCalm && { ...flightFrom(1), animationPlayState }}>
        <View style={styles.right}>
          <Frame user={matchedUser} label={matchedUser.name} isSuper={isSuper} />
        </View>
      </Animated.View>
      <Animated.View style={[styles.heart, !isCalm && { ...growth, animationPlayState }]}>
        <Image source={isSuper ? images.superHeartIcon : images.pinkHeartIcon} style={styles.picture} />
      </Animated.View>
    </View>
  )
}

export const borderStyles = { height: 165, width: 145, borderRadius: 20, borderWidth: 5, angle: 180 }

/** Returns the animation of a photo that moves into the screen. `side` is -1 for the left side, 1 for the right. */
const flightFrom = (side: 1 | -1) =>
  ({
    animationDelay: 500,
    animationDuration: 650,
    animationFillMode: 'both',
    animationName: {
      from: { transform: [{ translateX: side * (deviceWidth / 2 + 30) }, { translateY: 50 }] },
      '70%': { transform: [{ translateX: -side * 8 }, { translateY: -3 }] },
      to: { transform: [{ translateX: 0 }, { translateY: 0 }] },
    },
    animationTimingFunction: 'ease-out',
  }) as const

const growth = {
  animationDelay: 600,
  animationDuration: 300,
  animationFillMode: 'both',
  animationName: { from: { transform: [{ scale: 0 }] }, to: { transform: [{ scale: 1 }] } },
  animationTimingFunction: 'ease-in-out',
} as const

const FRAME_WIDTH = 152

const styles = StyleSheet.create({
  row: { alignSelf: 'center', flexDirection: 'row' },
  left: { transform: [{ rotate: '-15deg' }] },
  right: { transform: [{ rotate: '15deg' }] },
  frame: {
    alignItems: 'center',
    borderRadius: 15,
    height: 170,
    justifyContent: 'center',
    overflow: 'hidden',
    width: FRAME_WIDTH,
  },
  photo: { borderRadius: 15, height: 156, width: 138 },
  superPhoto: { borderRadius: 15, height: 155, width: 135 },
  heart: { bottom: -5, height: 52, left: FRAME_WIDTH - 29, position: 'absolute', width: 58 },
  picture: { height: '100%', width: '100%' },
})
