import { LinearGradient } from 'expo-linear-gradient'
import { useEffect, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { GestureDetector } from 'react-native-gesture-handler'
import Animated, { useSharedValue } from 'react-native-reanimated'
import { CopiedLinkNote } from '@/components/copied-link/copied-link-note'
import { Gallery } from '@/components/gallery/gallery'
import { PersonDescription } from '@/components/person/person-description'
import { avatarSize, ProfileAvatar } from '@/components/person/profile-avatar'
import { UserInterests } from '@/components/person/user-interests'
import { useKnownTotems } from '@/hooks'
import { isCustomerSupport } from '@/models/people/is-customer-support'
import type { UserProfile } from '@/models/users/users-api'
import { colors, scaleSize, screenColors, systemButtonsHeight } from '@/resources/theme'
import { buttonSize, ProfileActionButtons } from '@/user/components/profile-action-buttons'
import { ProfileHeader, profileHeaderHeight } from '@/user/components/profile-header'
import { ProfileTabs, profileTabsHeight, TabsWrapper } from '@/user/components/tabs-wrapper'
import { TotemDescription } from '@/user/components/totem-description'
import { TotemImage } from '@/user/components/totem-image'
import { UserBadges } from '@/user/components/user-badges'
import {
  profileTabsTop,
  scrollViewContainerPaddingTop,
  topContainerHeight,
  topContainerOffset,
  topContainerPadding,
} from './profile-layout'
import { useProfileScrollAnimation } from './use-profile-scroll-animation'
import { useProfileTabAnimation } from './use-profile-tab-animation'

interface ProfileViewProps {
  user: UserProfile
  isMyProfile?: boolean
  isPerfectMatch?: boolean
}

/** A complete profile, with the person's totem in the background. */
export const ProfileView = ({ user, isMyProfile = false, isPerfectMatch }: ProfileViewProps) => {
  const { id: userId, interests = [], badges = {}, pronouns = [] } = user
  const [activeTab, setActiveTab] = useState(ProfileTabs.General)
  const isGeneral = activeTab === ProfileTabs.General
  const isSupport = isCustomerSupport(userId)
  const totem = !isSupport && user.totem?.totemId ? user.totem : undefined
  const isLocked = !useKnownTotems().isKnownTotem(totem?.totemId ?? '')
  const copiedLinkProgress = useSharedValue(0)
  const { content, drags, onScroll, ...motion } = useProfileScrollAnimation()
  const pages = useProfileTabAnimation(isGeneral)
  const page = { paddingBottom: systemButtonsHeight + (isMyProfile ? scaleSize(20) : 1.8 * buttonSize) }
  const hasToUnlock = !isGeneral && totem !== undefined && isLocked

  useEffect(() => {
    if (hasToUnlock) requestAnimationFrame(() => content.current?.scrollToEnd())
  }, [hasToUnlock, content])

  return (
    <View style={styles.screen}>
      {totem && <TotemImage totem={totem} totemTabActive={!isGeneral} style={motion.totem} isHidden={isLocked} />}
      <LinearGradient colors={[colors.brandGround, screenColors.electricViolet0]} style={styles.headerGround} />
      <ProfileHeader
        attendeeId={userId}
        user={user}
        canBeReported={!isMyProfile && !isSupport}
        copiedLinkProgress={copiedLinkProgress}
      />
      <GestureDetector gesture={drags.photo}>
        <Animated.View style={[styles.topContainer, motion.topContainer]}>
          <View style={styles.dragArea} />
          <ProfileAvatar user={user} copiedLinkProgress={copiedLinkProgress} style={[styles.avatar, pages.avatar]} />
          <CopiedLinkNote copiedLinkProgress={copiedLinkProgress} style={styles.copied} />
          {Object.keys(badges).length > 0 && <UserBadges badges={badges} rightHidden={!isGeneral} />}
          {isGeneral && interests.length > 0 && !isSupport && (
            <Animated.View style={motion.interests}>
              <UserInterests attendeeId={userId} interests={interests} isPerfectMatch={isPerfectMatch} />
            </Animated.View>
          )}
        </Animated.View>
      </GestureDetector>
      {!isSupport && (
        <GestureDetector gesture={drags.tabs}>
          <Animated.View style={[styles.tabs, motion.tabs]}>
            <TabsWrapper activeTab={activeTab} setActiveTab={setActiveTab} />
          </Animated.View>
        </GestureDetector>
      )}
      <Animated.ScrollView
        ref={content}
        onScroll={onScroll}
        scrollEventThrottle={16}
        showsVerticalScrollIndicator={false}
        style={[styles.scroll, !isSupport && styles.belowTabs]}
        contentContainerStyle={styles.content}
      >
        <Animated.View style={[page, styles.general, !isGeneral && styles.away, pages.general]}>
          {!isSupport && <Gallery attendeeId={userId} media={user.media} isShown={isGeneral} />}
          <PersonDescription about={user.about} />
        </Animated.View>
        <Animated.View style={[page, isGeneral && styles.away, pages.totem]}>
          {totem?.totemId && <TotemDescription totemId={totem.totemId} pronoun={pronouns[0]} isHidden={isLocked} />}
        </Animated.View>
      </Animated.ScrollView>
      {!isMyProfile && (
        <>
          <LinearGradient colors={[screenColors.electricViolet0, colors.brandGround]} style={styles.fade} />
          <ProfileActionButtons attendee={user} />
        </>
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  screen: { backgroundColor: colors.brandGround, flex: 1, overflow: 'hidden' },
  scroll: { flex: 1 },
  /** Places the scrolled content directly below the tabs, after the tabs have moved up. */
  belowTabs: { marginTop: profileTabsTop - scrollViewContainerPaddingTop + profileTabsHeight - profileHeaderHeight },
  content: { flexGrow: 1, paddingTop: scrollViewContainerPaddingTop },
  general: { backgroundColor: colors.brandGround, flexGrow: 1, paddingTop: scaleSize(15) },
  away: { left: 0, position: 'absolute', right: 0, top: scrollViewContainerPaddingTop },
  topContainer: {
    alignItems: 'center',
    height: topContainerHeight,
    left: 0,
    paddingTop: topContainerPadding,
    pointerEvents: 'box-none',
    position: 'absolute',
    right: 0,
    top: topContainerOffset,
    zIndex: 1,
  },
  avatar: { marginBottom: scaleSize(48) },
  copied: { top: topContainerPadding + avatarSize / 2 - 12 },
  /** A gradient behind the person's name. It keeps the name readable in front of every totem. */
  headerGround: { height: topContainerOffset + scaleSize(50), left: 0, position: 'absolute', right: 0, top: 0 },
  /** The user can drag this area to scroll the profile. The area doesn't cover the photos of the gallery. */
  dragArea: { height: topContainerHeight - scaleSize(45), left: 0, position: 'absolute', right: 0, top: 0 },
  fade: {
    bottom: 0,
    height: systemButtonsHeight + 1.6 * buttonSize,
    left: 0,
    pointerEvents: 'none',
    position: 'absolute',
    right: 0,
  },
  tabs: { left: 0, position: 'absolute', right: 0, top: profileTabsTop, zIndex: 1 },
})
