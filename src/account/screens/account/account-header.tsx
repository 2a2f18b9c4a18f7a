import { Image, Pressable, StyleSheet, View } from 'react-native'
import { useSharedValue } from 'react-native-reanimated'
import { CopiedLinkNote } from '@/components/copied-link/copied-link-note'
import { badgeAreaHeight, badgePositions } from '@/components/person/badge-positions'
import { avatarSize, ProfileAvatar } from '@/components/person/profile-avatar'
import { RetryingImage } from '@/components/photo/retrying-image'
import { Text } from '@/components/text/text'
import { context } from '@/context'
import { UserTagType, VerificationTag } from '@/core/enums'
import { useBadges, useCurrentUserBadges, useCurrentUserId, useCurrentUserThumbnailWithType, useStream } from '@/hooks'
import { Navigator } from '@/navigation/navigator'
import { AccountRoutes, RootRoutes } from '@/navigation/routes'
import { images } from '@/resources/images'
import { strings } from '@/resources/strings'
import { brandFontFamilyBold, colors, deviceWidth, palette, scaleSize, smallCapitalsStyle } from '@/resources/theme'
import { AccountSettingsButton } from './account-settings-button'

const { name$, tags$, verification$ } = context.currentUser.selectors

/** Shows the user's name, photo and badges. */
export const AccountHeader = () => {
  const userId = useCurrentUserId()
  const thumbnail = useCurrentUserThumbnailWithType()
  const copiedLinkProgress = useSharedValue(0)

  return (
    <View>
      <View style={styles.top}>
        <NameLine />
        <AccountSettingsButton userId={userId} copiedLinkProgress={copiedLinkProgress} style={styles.settings} />
      </View>
      <View style={styles.portrait}>
        <Pressable
          role="button"
          aria-label={strings['edit-profile']}
          onPress={() => Navigator.navigate(AccountRoutes.EditAccount)}
          style={({ pressed }) => [styles.profile, pressed && styles.pressed]}
        >
          <View style={styles.rim}>
            <ProfileAvatar user={{ id: userId, ...thumbnail }} copiedLinkProgress={copiedLinkProgress} />
          </View>
          <Text style={styles.edit}>{strings['edit-profile']}</Text>
        </Pressable>
        <TopBadges />
        <CopiedLinkNote copiedLinkProgress={copiedLinkProgress} style={styles.copied} />
      </View>
    </View>
  )
}

const NameLine = () => {
  const [tags, verification] = [useStream(tags$), useStream(verification$)]
  const isKnown = tags !== undefined && verification !== undefined
  const isVerified = verification === VerificationTag.Verified && tags?.includes(UserTagType.EmailConfirmed)

  return (
    <>
      <Text role="heading" numberOfLines={1} style={styles.name}>
        {useStream(name$)}
      </Text>
      <Image
        source={isVerified ? images.checkOk : images.notVerified}
        style={[styles.mark, !isKnown && styles.unknown]}
      />
    </>
  )
}

const openBadges = () => Navigator.navigate(RootRoutes.Badges)

const TopBadges = () => {
  const { topBadges } = useCurrentUserBadges()
  const { badges } = useBadges()

  return badgePositions.map((place, index) => {
    const worn = topBadges[index]
    const { name, imageUrl } = badges[worn?.badgeId ?? ''] ?? {}
    return (
      <Pressable
        // biome-ignore lint/suspicious/noArrayIndexKey: the index is the badge's position
        key={index}
        role="button"
        aria-label={name ?? strings.badges}
        onPress={openBadges}
        style={({ pressed }) => [place, pressed && styles.pressed]}
      >
        {worn ? (
          <RetryingImage source={imageUrl} contentFit="contain" style={styles.badge} />
        ) : (
          <Image source={images.badgePlaceholder} resizeMode="contain" style={styles.badge} />
        )}
      </Pressable>
    )
  })
}

const RIM = 4
const avatarTop = scaleSize(37)

const styles = StyleSheet.create({
  top: { alignItems: 'center', flexDirection: 'row', height: scaleSize(34), justifyContent: 'center' },
  name: {
    color: colors.onColor,
    fontFamily: brandFontFamilyBold,
    fontSize: scaleSize(24),
    maxWidth: deviceWidth - scaleSize(130),
  },
  mark: { height: 22, marginLeft: 4, width: 22 },
  unknown: { opacity: 0 },
  settings: { position: 'absolute', right: 0 },
  portrait: { alignItems: 'center', height: badgeAreaHeight },
  profile: { alignItems: 'center', paddingTop: avatarTop - RIM },
  pressed: { opacity: 0.7 },
  rim: {
    backgroundColor: palette.white,
    borderRadius: avatarSize,
    boxShadow: [{ blurRadius: 40, color: palette.meteorite7, offsetX: 0, offsetY: 10 }],
    padding: RIM,
  },
  edit: {
    ...smallCapitalsStyle(scaleSize(17)),
    color: colors.onColor,
    fontFamily: brandFontFamilyBold,
    marginTop: scaleSize(8),
  },
  badge: { height: '100%', width: '100%' },
  copied: {
    backgroundColor: palette.electricViolet,
    borderRadius: 10,
    paddingHorizontal: 8,
    paddingVertical: 4,
    top: avatarTop + avatarSize / 2 - 10,
  },
})
