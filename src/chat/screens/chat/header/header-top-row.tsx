import { Pressable, StyleSheet, View } from 'react-native'
import { getNameAndAge, UserNameAndAge } from '@/components/person/user-name-and-age'
import { UserPronouns } from '@/components/person/user-pronouns'
import { UserZodiac } from '@/components/person/user-zodiac'
import { UserPhoto } from '@/components/photo/user-photo'
import { ReportButton } from '@/components/report/report-button'
import { getZodiacForBirthday } from '@/core/utilities/zodiac'
import { isCustomerSupport } from '@/models/people/is-customer-support'
import type { UserProfile } from '@/models/users/users-api'
import { Navigator } from '@/navigation/navigator'
import { HeaderBackButton } from '@/navigation/screen-options/header-back-button'
import { strings } from '@/resources/strings'
import { brandFontFamilyBold, colors, scaleSize } from '@/resources/theme'
import { headerHeightWithoutPadding } from '../../../components/header-sizes'
import { useGoBack } from '../use-go-back'

interface HeaderTopRowProps {
  user: UserProfile
  isPerfectMatch: boolean
  /** Called when the user presses the report button. By default, the button opens the report form. */
  openReportModal?: () => void
}

/** The part of a chat's header that is always visible. */
export const HeaderTopRow = ({ user, isPerfectMatch, openReportModal }: HeaderTopRowProps) => {
  const { id: userId, pronouns = [], settings, birthday } = user
  const zodiac = settings?.visibility?.zodiac ? getZodiacForBirthday(birthday) : undefined

  return (
    <View style={styles.row}>
      <HeaderBackButton onPress={useGoBack()} tintColor={colors.onColor} />
      <Pressable
        role="button"
        aria-label={`${strings.profile}, ${getNameAndAge(user) ?? ''}`}
        onPress={() => Navigator.goToProfile(userId, undefined, isPerfectMatch)}
        style={styles.person}
      >
        <UserPhoto user={user} width={scaleSize(53)} />
        <View style={styles.texts}>
          <UserNameAndAge user={user} style={styles.name} />
          {(pronouns.length > 0 || zodiac) && (
            <View style={styles.chips}>
              {pronouns.length > 0 && <UserPronouns pronouns={pronouns} />}
              {zodiac && <UserZodiac zodiac={zodiac} />}
            </View>
          )}
        </View>
      </Pressable>
      {!isCustomerSupport(userId) && (
        <ReportButton userId={userId} openReportModal={openReportModal} iconStyle={styles.report} />
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  row: {
    alignItems: 'center',
    flexDirection: 'row',
    height: headerHeightWithoutPadding,
    paddingLeft: scaleSize(16),
    paddingRight: scaleSize(19),
  },
  person: { alignItems: 'center', flex: 1, flexDirection: 'row', gap: scaleSize(11), marginHorizontal: scaleSize(18) },
  texts: { flex: 1, gap: scaleSize(3) },
  name: { fontFamily: brandFontFamilyBold, fontSize: scaleSize(20), lineHeight: scaleSize(24) },
  chips: { flexDirection: 'row', gap: scaleSize(5) },
  report: { height: 24, tintColor: colors.onColor, transform: [{ rotate: '90deg' }], width: 24 },
})
