import { useNavigation } from '@react-navigation/native'
import { memo, useRef } from 'react'
import { StyleSheet, View } from 'react-native'
import type { SharedValue } from 'react-native-reanimated'
import { copyProfileLink } from '@/components/copied-link/copy-profile-link'
import { getNameAndAge, UserNameAndAge } from '@/components/person/user-name-and-age'
import { UserPronouns } from '@/components/person/user-pronouns'
import { UserZodiac } from '@/components/person/user-zodiac'
import { ReportButton } from '@/components/report/report-button'
import { ReportModal } from '@/components/report/report-modal'
import type { SheetMethods } from '@/components/sheet/sheet'
import { getZodiacForBirthday } from '@/core/utilities/zodiac'
import { useCurrentUserId } from '@/hooks'
import { dialogResource } from '@/models/messages/messages-api'
import type { UserDetails } from '@/models/people/user-details'
import { HeaderBackButton } from '@/navigation/screen-options/header-back-button'
import { brandFontFamilyBold, colors, scaleSize, topInset } from '@/resources/theme'

interface ProfileHeaderProps {
  attendeeId: string
  user: Pick<UserDetails, 'name' | 'birthday' | 'isVerified' | 'pronouns' | 'settings'>
  /** Whether the header has a menu to report the person. False for the user's own profile and the customer support. */
  canBeReported: boolean
  /** The header sets this value to 1 after copying the link to the profile. Then the profile shows a short note. */
  copiedLinkProgress: SharedValue<number>
}

/** The header of a profile: the back button, the person's name, and a menu to report the person. */
export const ProfileHeader = memo(({ attendeeId, user, canBeReported, copiedLinkProgress }: ProfileHeaderProps) => {
  const { goBack } = useNavigation()
  const currentUserId = useCurrentUserId()
  const sheet = useRef<SheetMethods>(null)
  const openReportModal = () => sheet.current?.present()
  const dismissModal = () => sheet.current?.dismiss()
  const { pronouns = [], settings, birthday } = user
  const zodiac = settings?.visibility?.zodiac ? getZodiacForBirthday(birthday) : undefined

  const copyLink = async () => {
    if (!(await copyProfileLink(attendeeId))) return
    dismissModal()
    copiedLinkProgress.value = 1
  }

  return (
    <View style={styles.header}>
      <View style={styles.row}>
        <View role="heading" aria-label={getNameAndAge(user)} style={styles.title}>
          <UserNameAndAge user={user} style={styles.name} />
        </View>
        <HeaderBackButton onPress={goBack} tintColor={colors.onColor} />
        {canBeReported && (
          <ReportButton userId={attendeeId} openReportModal={openReportModal} iconStyle={styles.report} />
        )}
      </View>
      <View style={styles.chips}>
        {pronouns.length > 0 && <UserPronouns pronouns={pronouns} />}
        {zodiac && <UserZodiac zodiac={zodiac} />}
      </View>
      <ReportModal
        userId={attendeeId}
        userName={user.name}
        bottomSheetRef={sheet}
        reportedContent={dialogResource(currentUserId, attendeeId)}
        dismissModal={dismissModal}
        openReportModal={openReportModal}
        copyProfileURLEnable
        onCopyProfileURL={copyLink}
      />
    </View>
  )
})

export const profileHeaderHeight = topInset + scaleSize(88)

const styles = StyleSheet.create({
  header: { height: profileHeaderHeight, paddingTop: topInset + scaleSize(5) },
  row: {
    alignItems: 'center',
    flexDirection: 'row',
    height: scaleSize(32),
    justifyContent: 'space-between',
    paddingHorizontal: scaleSize(16),
  },
  title: {
    alignItems: 'center',
    left: scaleSize(65),
    pointerEvents: 'none',
    position: 'absolute',
    right: scaleSize(65),
  },
  name: {
    fontFamily: brandFontFamilyBold,
    fontSize: scaleSize(20),
    lineHeight: scaleSize(26),
  },
  report: { height: 24, tintColor: colors.onColor, width: 24 },
  /**
   * The row with pronouns and zodiac sign ignores touches, because it overlaps the touch areas of the buttons above.
   */
  chips: {
    flexDirection: 'row',
    gap: scaleSize(10),
    height: scaleSize(20),
    justifyContent: 'center',
    pointerEvents: 'none',
  },
})
