import { memo } from 'react'
import { Image, Pressable, StyleSheet, View } from 'react-native'
import { images } from '@/resources/images'
import { strings } from '@/resources/strings'
import { palette, scaleSize } from '@/resources/theme'

export enum ProfileTabs {
  General = 'general',
  Totem = 'totem',
}

const tabs = [
  { tab: ProfileTabs.General, label: strings.profile, icon: images.cardsIconWhite },
  { tab: ProfileTabs.Totem, label: strings.totem, icon: images.tovraIconWhite },
]

interface TabsWrapperProps {
  activeTab: ProfileTabs
  setActiveTab: (tab: ProfileTabs) => void
}

export const TabsWrapper = memo(({ activeTab, setActiveTab }: TabsWrapperProps) => (
  <View role="tablist" style={styles.strip}>
    {tabs.map(({ tab, label, icon }) => (
      <Pressable
        key={tab}
        role="tab"
        aria-label={label}
        aria-selected={tab === activeTab}
        onPress={() => setActiveTab(tab)}
        style={[styles.tab, tab === activeTab && styles.activeTab]}
      >
        <Image source={icon} style={styles.icon} />
      </Pressable>
    ))}
  </View>
))

export const profileTabsHeight = scaleSize(44)

const styles = StyleSheet.create({
  /** The background makes the icons visible in front of every totem. */
  strip: { backgroundColor: palette.electricViolet5, flexDirection: 'row' },
  tab: {
    alignItems: 'center',
    borderBottomWidth: scaleSize(2),
    borderColor: palette.white2,
    flex: 1,
    height: profileTabsHeight,
    justifyContent: 'center',
  },
  activeTab: { borderColor: palette.brandColor },
  icon: { height: scaleSize(32), width: scaleSize(32) },
})
