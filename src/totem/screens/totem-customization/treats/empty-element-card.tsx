import { Image, StyleSheet } from 'react-native'
import { PressableInScrollView } from '@/components/touch/pressable-in-scroll-view'
import { images } from '@/resources/images'
import { strings } from '@/resources/strings'
import { colors, screenColors } from '@/resources/theme'
import { treatCardStyle } from './treat-card-style'

interface EmptyElementCardProps {
  /** Whether the user's treats are known. Before that, the card has no "+". */
  isKnown: boolean
  onPress: () => void
}

/** A card without a treat. A press opens the shop. */
export const EmptyElementCard = ({ isKnown, onPress }: EmptyElementCardProps) => (
  <PressableInScrollView
    role="button"
    aria-label={strings['get-treats']}
    onPress={onPress}
    style={({ pressed }) => [treatCardStyle, styles.slot, pressed && styles.pressed]}
  >
    {isKnown && <Image source={images.plusIconSquare} style={styles.plus} />}
  </PressableInScrollView>
)

const styles = StyleSheet.create({
  slot: {
    backgroundColor: colors.background,
    borderColor: screenColors.solitude,
    borderStyle: 'dashed',
    borderWidth: 2,
  },
  pressed: { transform: [{ scale: 0.93 }] },
  plus: { height: 40, tintColor: screenColors.solitude, width: 40 },
})
