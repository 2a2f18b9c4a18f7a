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
import { ContentOver3dView } from '@/unity/view/content-over-3d-view'
import { useTotemHints } from './hints/use-totem-hints'
import { ProgressBars } from './need-bars/progress-bars'
import { TotemRoom } from './scene/totem-room'
import { TotemScene } from './scene/totem-scene'
import { TotemSpeech } from './scene/totem-speech'
import { UnityScene } from './scene/unity-scene'
import { Sheet } from './sheet'
import { TotemHeader } from './totem-header'
import { TotemScrolledContent } from './totem-scrolled-content'
import { FlyingTreats } from './treats/flying-treats'
import { TreatsList } from './treats/treats-list'
import { useTotemFeeding } from './treats/use-totem-feeding'
import { useActiveTotemTab } from './use-active-totem-tab'
import { useTotemScreenScroll } from './use-totem-screen-scroll'

/** Shows the user's totem in its room. The user can feed, dress and stroke the totem. */
export const TotemCusomizationScreen = () => {
  const isTotemCustomizationEnabled = useIsTotemCustomizationEnabled() ?? false
  const isUnityEnabled = useIsUnityEnabled() ?? false

  const { activeTab, setActiveTab } = useActiveTotemTab()
  const isOutfits = isTotemCustomizationEnabled && activeTab === TabTitle.Outfits
  const { motion, scroll } = useTotemScreenScroll(isOutfits)
  const { resetScrollYOffset } = scroll
  const { onStartHintsDisplaying, ...hints } = useTotemHints()
  const { cheer, makeHappy } = useHappyJumps()
  const { offers, refusals, endOffer, ...feeding } = useTotemFeeding(makeHappy)

  // biome-ignore lint/correctness/useExhaustiveDependencies: runs for each tab, so that the tab opens at its top
  useEffect(() => {
    if (isTotemCustomizationEnabled) resetScrollYOffset()
  }, [activeTab, isTotemCustomizationEnabled, resetScrollYOffset])

  return (
    <View style={styles.screen}>
      <TotemRoom {...motion} />
      {isUnityEnabled && <UnityScene {...motion} activeTab={activeTab} isOutfits={isOutfits} />}
      <TotemScene {...motion} activeTab={activeTab} cheer={cheer} makeHappy={makeHappy} />
      <Sheet {...motion} />
      <View style={styles.header}>
        <ContentOver3dView layer={PORTAL_HOST_OUTFITS_TOTEM_CUSTOMIZATION_TABS}>
          <TotemHeader onStartHintsDisplaying={onStartHintsDisplaying} progressBarsEnable={!isOutfits} />
        </ContentOver3dView>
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
      <ContentOver3dView layer={PORTAL_HOST_OUTFITS_TOTEM_CUSTOMIZATION_TABS}>
        {refusals > 0 && <TotemSpeech key={refusals} text={strings['treat-refused']} />}
        <FlyingTreats offers={offers} endOffer={endOffer} {...motion} />
      </ContentOver3dView>
    </View>
  )
}

const styles = StyleSheet.create({
  screen: { backgroundColor: colors.background, flex: 1, overflow: 'hidden' },
  header: { height: TOTEM_SCREEN_HEADER_HEIGHT, pointerEvents: 'box-none', zIndex: 1 },
})
