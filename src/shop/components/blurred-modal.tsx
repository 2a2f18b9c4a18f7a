import { BlurView } from 'expo-blur'
import { type ReactNode, useEffect, useState } from 'react'
import { LayoutAnimation, StyleSheet, View } from 'react-native'
import { Confetti } from '@/components/celebration/celebration'
import { Backdrop } from '@/components/layers/backdrop'
import type { LayerName } from '@/components/layers/open-layers'
import { useEscapeKey } from '@/components/layers/use-escape-key'
import { useModalLayer } from '@/components/layers/use-modal-layer'
import { EarlyPressGuard } from '@/components/touch/early-press-guard'
import { useAnnounceText } from '@/hooks'
import { PurchaseOutcome } from '@/models/benefits/benefits-state'
import { platformName } from '@/platform/device/platform-name'
import { useReducedMotion } from '@/platform/screen/reduced-motion'
import { moveFocusInto } from '@/platform/touch/keyboard-focus'
import { strings } from '@/resources/strings'
import { palette, scaleSize, topInset } from '@/resources/theme'
import { CoinsAndLeavesCounter } from './coins-and-leaves-counter'
import { TooExpensiveAnimation } from './too-expensive-animation'

interface BlurredModalProps {
  /** The dialog's name, for screen readers. */
  label: string
  onBackdropPress: () => void
  /**
   * The current step of the purchase. On phones, each new step animates the dialog's size, except with reduced motion.
   */
  stage: unknown
  /** The currency of the price. The user's balance in this currency is shown in the corner. */
  payment?: 'coins' | 'leaves'
  /** The layer that renders the dialog. Undefined if the dialog is a screen of its own. */
  layer?: LayerName
  children: ReactNode
}

const useAnimatedLayout = (stage: unknown) => {
  const isCalm = useReducedMotion()
  const [lastStage, setLastStage] = useState(stage)
  if (stage === lastStage) return
  setLastStage(stage)
  if (!isCalm) LayoutAnimation.configureNext(LayoutAnimation.Presets.easeInEaseOut)
}

/** The common frame of most purchase dialogs. */
export const BlurredModal = ({ label, onBackdropPress, stage, payment, layer, children }: BlurredModalProps) => {
  useAnimatedLayout(stage)
  const view = useModalLayer({ layer, isOpen: true, onBack: onBackdropPress })
  useEscapeKey(onBackdropPress, layer)
  const isBought = stage === PurchaseOutcome.Bought
  const isRefused = stage === PurchaseOutcome.TooFewCoins
  // Announces to screen readers that the user has too few coins. `TooFewLeaves` does the same for leaves.
  const isShortOfCoins = isRefused && payment === 'coins'
  useAnnounceText(isShortOfCoins ? strings['need-purchase-coins'] : '')

  useEffect(() => {
    // Moves the focus into the dialog, because the focused button may be disabled or removed now.
    if (stage) moveFocusInto(view.current)
  }, [stage, view])

  return (
    <EarlyPressGuard style={styles.whole}>
      <Backdrop
        ref={view}
        onClose={onBackdropPress}
        role="dialog"
        aria-modal
        aria-label={isShortOfCoins ? `${label}, ${strings['need-purchase-coins']}` : label}
        tabIndex={-1}
        style={styles.screen}
      >
        <TooExpensiveAnimation isRefused={isShortOfCoins} style={[styles.content, isBought && styles.wide]}>
          <View pointerEvents="none" style={styles.glass}>
            {platformName() === 'ios' && <BlurView tint="light" intensity={10} style={StyleSheet.absoluteFill} />}
            <View style={styles.shade} />
          </View>
          {children}
        </TooExpensiveAnimation>
        {payment && (
          <TooExpensiveAnimation isRefused={isRefused} style={styles.wallet}>
            <CoinsAndLeavesCounter storeScreen coinsOnly={payment === 'coins'} leavesOnly={payment === 'leaves'} />
          </TooExpensiveAnimation>
        )}
        {isBought && <Confetti />}
      </Backdrop>
    </EarlyPressGuard>
  )
}

const styles = StyleSheet.create({
  whole: { flex: 1 },
  screen: {
    flex: 1,
    justifyContent: 'center',
    outlineStyle: 'solid',
    outlineWidth: 0,
    paddingHorizontal: scaleSize(20),
  },
  content: { borderRadius: scaleSize(10), paddingBottom: scaleSize(38), paddingHorizontal: scaleSize(40) },
  wide: { paddingHorizontal: 0 },
  glass: {
    ...StyleSheet.absoluteFill,
    backgroundColor: palette.white12,
    borderRadius: scaleSize(20),
    overflow: 'hidden',
  },
  shade: { ...StyleSheet.absoluteFill, backgroundColor: palette.black3 },
  wallet: { left: scaleSize(8), position: 'absolute', top: scaleSize(11) + topInset },
})
