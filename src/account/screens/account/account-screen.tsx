import { useFocusEffect, useIsFocused } from '@react-navigation/native'
import { LinearGradient } from 'expo-linear-gradient'
import { useCallback, useEffect, useState } from 'react'
import { Image, ScrollView, StyleSheet, View } from 'react-native'
import { FadingHeaderBackground } from '@/account/components/header-backgrounds'
import { LevelProgressBar } from '@/account/components/level-progress-bar/level-progress-bar'
import { LevelTasks } from '@/account/components/level-progress-bar/level-tasks'
import { useLevel } from '@/account/hooks/use-level'
import { ListBottomGradient } from '@/components/list-fade/list-bottom-gradient'
import { context } from '@/context'
import { useCurrentUserBadges, useKnownTotems } from '@/hooks'
import { Navigator } from '@/navigation/navigator'
import { AccountRoutes, RootRoutes } from '@/navigation/routes'
import { tabBarBottomOffsetWithInset } from '@/navigation/screen-options/tab-bar-styles'
import { whenRendered } from '@/platform/timing/when-rendered'
import { images } from '@/resources/images'
import { strings } from '@/resources/strings'
import { colors, deviceWidth, hasNotch, scaleSize, screenColors, topInset } from '@/resources/theme'
import { AccountHeader } from './account-header'
import { ButtonWithCount } from './button-with-count'
import { MediaGallery } from './media-gallery'

/**
 * Whether the user has already opened this screen. The screen is rendered earlier, but its gallery loads the photos
 * only after that.
 */
const useWasOpened = () => {
  const isFocused = useIsFocused()
  const [wasOpened, setWasOpened] = useState(false)
  useEffect(() => {
    if (isFocused) return whenRendered(() => setWasOpened(true))
  }, [isFocused])
  return wasOpened
}

/** The main screen of the account tab. */
export const AccountScreen = () => {
  const level = useLevel()
  const { achievedBadgesCount } = useCurrentUserBadges()
  const { knownTotems } = useKnownTotems()
  const wasOpened = useWasOpened()
  useFocusEffect(useCallback(() => context.tasks.actions.fetchTasks(), []))

  return (
    <LinearGradient colors={ground} style={styles.screen}>
      <ScrollView showsVerticalScrollIndicator={false} contentContainerStyle={styles.content}>
        <Image source={images.accountBackground} style={styles.haze} />
        <AccountHeader />
        <LevelProgressBar {...level} />
        <LevelTasks currentTasks={level.currentTasks} />
        <View style={styles.counters}>
          <ButtonWithCount
            title={strings.badges}
            count={achievedBadgesCount}
            onPress={() => Navigator.navigate(RootRoutes.Badges)}
          />
          <ButtonWithCount
            title={strings.totems}
            count={knownTotems?.length}
            onPress={() => Navigator.navigate(AccountRoutes.Personalities)}
          />
        </View>
        <MediaGallery arePhotosShown={wasOpened} />
      </ScrollView>
      <View style={styles.statusBar}>
        <FadingHeaderBackground />
      </View>
      <ListBottomGradient ground={screenColors.persianIndigo} />
    </LinearGradient>
  )
}

const ground = [colors.brandGround, screenColors.persianIndigo] as const

const styles = StyleSheet.create({
  screen: { flex: 1 },
  content: {
    gap: scaleSize(16),
    paddingBottom: tabBarBottomOffsetWithInset + scaleSize(hasNotch ? 30 : 50),
    paddingTop: scaleSize(25 + topInset),
  },
  /** Covers content that scrolls behind the status bar, so that the status bar stays readable. */
  statusBar: { height: topInset, left: 0, pointerEvents: 'none', position: 'absolute', right: 0, top: 0 },
  haze: { height: (480 / 375) * deviceWidth, left: 0, position: 'absolute', top: 0, width: deviceWidth },
  counters: { flexDirection: 'row', gap: 12, marginHorizontal: 20 },
})
