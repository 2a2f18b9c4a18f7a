import { Image, Pressable, StyleSheet, View } from 'react-native'
import { Annals, AnnalsEvents } from '@/core/analytics'
import { Navigator } from '@/navigation/navigator'
import { RootRoutes } from '@/navigation/routes'
import { images } from '@/resources/images'
import { formatString, strings } from '@/resources/strings'
import { colors, hitSlop, palette, scaleSize } from '@/resources/theme'
import { FriendshipHint, FriendshipHintType } from './friendship-hint'

interface FriendshipProgressBarProps {
  /** How many paws are filled. */
  progress?: number
  /** Whether the paws are large. The user can press a large paw to select its level. */
  large?: boolean
  white?: boolean
  onPawPress?: (level: number) => () => void
  selectedLevel?: number
  disabled?: boolean
  showHint?: boolean
}

const levels = [1, 2, 3, 4, 5]

const openFriendship = () => {
  Navigator.navigate(RootRoutes.Friendship)
  Annals.trackEvent(AnnalsEvents.TappedPawTotemScreen)
}

/** Five paws for the five levels of a friendship. */
export const FriendshipProgressBar = ({ progress = 0, large = false, ...props }: FriendshipProgressBarProps) => {
  const { white, onPawPress, selectedLevel, disabled = false, showHint = false } = props
  const paw = (level: number) => (
    <Image
      key={level}
      source={level <= progress ? images.pawFilled : images.paw}
      style={[large ? styles.largePaw : styles.paw, white && styles.white]}
    />
  )
  const label = formatString(strings['friendship-level'], Math.min(progress, levels.length))

  if (!large)
    return (
      <Pressable
        role={disabled ? 'img' : 'button'}
        aria-label={label}
        disabled={disabled}
        hitSlop={hitSlop}
        onPress={openFriendship}
        style={styles.row}
      >
        {levels.map(paw)}
      </Pressable>
    )

  return (
    <View style={[styles.row, showHint && styles.inFront]}>
      {levels.map((level) => (
        <Pressable
          key={level}
          role="button"
          aria-label={formatString(strings['friendship-level'], level)}
          aria-selected={level === selectedLevel}
          hitSlop={hitSlop}
          onPress={onPawPress?.(level)}
        >
          {paw(level)}
          {level === selectedLevel && !showHint && <View style={styles.dot} />}
          {level === 1 && <FriendshipHint type={FriendshipHintType.ProgressBar} isVisible={showHint} />}
        </Pressable>
      ))}
    </View>
  )
}

const DOT = scaleSize(8)

const styles = StyleSheet.create({
  row: { flexDirection: 'row', justifyContent: 'center' },
  inFront: { zIndex: 1 },
  paw: { height: scaleSize(21), marginHorizontal: scaleSize(5), width: scaleSize(23) },
  largePaw: { height: scaleSize(29), marginHorizontal: scaleSize(7), width: scaleSize(33) },
  white: { tintColor: colors.onColor },
  dot: {
    alignSelf: 'center',
    backgroundColor: palette.purple,
    borderRadius: DOT / 2,
    bottom: -scaleSize(16) - DOT / 2,
    height: DOT,
    position: 'absolute',
    width: DOT,
  },
})
