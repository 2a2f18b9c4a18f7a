import { useNavigation } from '@react-navigation/native'
import { useState } from 'react'
import { ScrollView, StyleSheet } from 'react-native'
import { useSaveButton } from '@/account/components/use-save-button'
import { Text } from '@/components/text/text'
import { context } from '@/context'
import { Annals, AnnalsEvents } from '@/core/analytics'
import { getYearsFromDate } from '@/core/utilities/birthday'
import { blockUnderAgeUser } from '@/models/current-user/age-block'
import { Navigator } from '@/navigation/navigator'
import { RootRoutes } from '@/navigation/routes'
import { strings } from '@/resources/strings'
import { bottomInset, brandFontFamilyMedium, colors, smallCapitalsStyle } from '@/resources/theme'
import { ZodiacsCarousel } from './components/zodiacs-carousel/zodiacs-carousel'
import { DatePicker } from './date-picker'
import { ADULT_AGE, useBirthday, useProfileVisibilitySetting } from './use-birthday'
import { VisibilitySettings } from './visibility-settings'

const turnAway = (birthday: string) => {
  blockUnderAgeUser()
  Annals.trackEvent(AnnalsEvents.BlockedByAge, { birthday })
  Navigator.navigate(RootRoutes.EighteenPlus, { ageLessThanEighteen: true })
}

/** Edits the birthday, and whether others see the age and zodiac sign. Blocks users under 18. */
export const VerifyAgeScreen = () => {
  const navigation = useNavigation()
  const { stored, limits, day, setDay } = useBirthday()
  const age = useProfileVisibilitySetting('age')
  const zodiac = useProfileVisibilitySetting('zodiac')
  const [wheelsTurning, setWheelsTurning] = useState(0)
  const isBirthdayChanged = day !== stored
  const areSettingsChanged = stored === '' || age.isChanged || zodiac.isChanged

  const save = () => {
    if (!day) return
    const { updateSettings, updateUser } = context.currentUser.actions
    if (areSettingsChanged) updateSettings({ visibility: { age: age.isShown, zodiac: zodiac.isShown } })
    if ((getYearsFromDate(day) ?? 0) < ADULT_AGE) return turnAway(day)
    if (isBirthdayChanged) {
      updateUser({ user: { birthday: day } })
      if (stored === '') Annals.trackEvent(AnnalsEvents.SetBirthday, { birthday: day })
    }
    navigation.goBack()
  }
  useSaveButton(save, wheelsTurning > 0 || !day || !(isBirthdayChanged || areSettingsChanged))

  return (
    <ScrollView style={styles.screen} contentContainerStyle={styles.content}>
      <Text role="heading" style={styles.heading}>
        {strings['your-sign']}
      </Text>
      <ZodiacsCarousel birthday={day} />
      <Text role="heading" style={styles.heading}>
        {strings['your-age']}
      </Text>
      <DatePicker
        {...limits}
        day={day}
        label={strings['your-age']}
        onChange={setDay}
        onTurning={(isTurning) => setWheelsTurning((count) => count + (isTurning ? 1 : -1))}
      />
      <VisibilitySettings
        showAge={age.isShown}
        showZodiac={zodiac.isShown}
        toggleShowAge={age.toggle}
        toggleShowZodiac={zodiac.toggle}
      />
    </ScrollView>
  )
}

const styles = StyleSheet.create({
  screen: { backgroundColor: colors.background },
  content: { flexGrow: 1, gap: 20, justifyContent: 'space-evenly', paddingBottom: bottomInset + 16, paddingTop: 8 },
  heading: { ...smallCapitalsStyle(19), fontFamily: brandFontFamilyMedium, textAlign: 'center' },
})
