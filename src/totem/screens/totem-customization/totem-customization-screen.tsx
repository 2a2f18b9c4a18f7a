import { useEffect } from 'react'
import { StyleSheet, View } from 'react-native'
import { useHappyJumps } from '@/components/creature/use-happy-jumps'
import { PORTAL_HOST_OUTFITS_TOTEM_CUSTOMIZATION_TABS } from '@/components/layers/open-layers'
import { ListBottomGradient } from '@/components/list-fade/list-bottom-gradient'
import { TabTitle } from '@/core/enums'
import { useIsTotemCustomizationEnabled, useIsUnityEnabled } from '@/hooks'
import { strings } from '@/resources/strings'
import { colors } from '@/resources/theme'
import { TOTEM_SCREEN_HEADER_HEIGHT } from '@/totem/components/header-height'
import { OutfitsList } from '@/totem/components/outfits-list/outfits-list'
import { TotemCustomizationOutfits } from '@/totem/components/totem-customization-outfits/totem-customization-outfits'
import { Over3dView } from '@/unity/view/over-3d-view'
import { useTotemHints } from './hints/use-totem-hints'
import { ProgressBars } from './need-bars/progress-bars'
import { Room } from './scene/room'
import { Speech } from './scene/speech'
import { TotemScene } from './scene/totem-scene'
import { UnityScene } from './scene/unity-scene'
import { Sheet } from './sheet'
import { TotemHeader } from './totem-header'
import { TotemScrolledContent } from './totem-scrolled-content'
import { FlyingTreats } from './treats/flying-treats'
import { TreatsList } from './treats/treats-list'
import { useFeeding } from './treats/use-feeding'
import { useActiveTab } from './use-active-tab'
import { useListMotion } from './use-list-motion'

/** The user's own totem in its room: to be fed, dressed and stroked. */
export const TotemCusomizationScreen = () => {
  const isTotemCustomizationEnabled = useIsTotemCustomizationEnabled() ?? false
  const isUnityEnabled = useIsUnityEnabled() ?? false

  const { activeTab, setActiveTab } = useActiveTab()
  const isOutfits = isTotemCustomizationEnabled && activeTab === TabTitle.Outfits
  const { motion, scroll } = useListMotion(isOutfits)
  const { resetScrollYOffset } = scroll
  const { onStartHintsDisplaying, ...hints } = useTotemHints()
  const { cheer, makeHappy } = useHappyJumps()
  const { offers, refusals, endOffer, ...feeding } = useFeeding(makeHappy)

  // biome-ignore lint/correctness/useExhaustiveDependencies: each tab begins at its top
  useEffect(() => {
    if (isTotemCustomizationEnabled) resetScrollYOffset()
  }, [activeTab, isTotemCustomizationEnabled, resetScrollYOffset])

  return (
    <View style={styles.screen}>
      <Room {...motion} />
      {isUnityEnabled && <UnityScene {...motion} activeTab={activeTab} isOutfits={isOutfits} />}
      <TotemScene {...motion} activeTab={activeTab} cheer={cheer} makeHappy={makeHappy} />
      <Sheet {...motion} />
      <View style={styles.header}>
        <Over3dView layer={PORTAL_HOST_OUTFITS_TOTEM_CUSTOMIZATION_TABS}>
          <TotemHeader onStartHintsDisplaying={onStartHintsDisplaying} progressBarsEnable={!isOutfits} />
        </Over3dView>
      </View>
      <ProgressBars {...hints} {...motion} progressBarsEnable={!isOutfits} />
      <TotemScrolledContent activeTab={activeTab} onTabPress={setActiveTab} bounces={!isOutfits} scroll={scroll}>
        {activeTab === TabTitle.Treats ? (
          <TreatsList {...feeding} />
        ) : isOutfits ? (
          <TotemCustomizationOutfits
            resetScrollYOffset={resetScrollYOffset}
            totemCustomizationScrollYOffset={motion.totemCustomizationScrollYOffset}
            horizontalTabsOpacity={scroll.horizontalTabsOpacity}
          />
        ) : (
          <OutfitsList />
        )}
      </TotemScrolledContent>
      <ListBottomGradient />
      <Over3dView layer={PORTAL_HOST_OUTFITS_TOTEM_CUSTOMIZATION_TABS}>
        {refusals > 0 && <Speech key={refusals} text={strings['treat-refused']} />}
        <FlyingTreats offers={offers} endOffer={endOffer} {...motion} />
      </Over3dView>
    </View>
  )
}

const styles = StyleSheet.create({
  screen: { backgroundColor: colors.background, flex: 1, overflow: 'hidden' },
  header: { height: TOTEM_SCREEN_HEADER_HEIGHT, pointerEvents: 'box-none', zIndex: 1 },
})
