import { type StyleProp, StyleSheet, type TextStyle } from 'react-native'
import { getYearsFromDate } from '@/core/utilities/birthday'
import type { UserDetails } from '@/models/people/user-details'
import { Icon } from '@/platform/views/icon'
import { PlainText, PlainView } from '@/platform/views/plain-views'
import { images } from '@/resources/images'
import { brandFontFamily, colors, scaleSize } from '@/resources/theme'

type TitledUser = Pick<UserDetails, 'name' | 'birthday' | 'isVerified' | 'settings'>

/** The end of a title: ", 26", for those who show their age. */
const ageOf = ({ birthday, settings }: TitledUser) => {
  const age = settings?.visibility?.age && getYearsFromDate(birthday)
  return age ? `, ${age}` : ''
}

export const titleOf = (user: TitledUser) => user.name && user.name + ageOf(user)

interface UserTitleProps {
  user: TitledUser
  style: StyleProp<TextStyle>
}

/** A name with the age of those who show it. A long name leaves room for what follows. */
export const UserTitle = ({ user, style }: UserTitleProps) => (
  <PlainView style={styles.row}>
    {user.name && (
      <>
        <PlainText style={[styles.text, style, styles.name]}>{user.name}</PlainText>
        <PlainText style={[styles.text, style, styles.age]}>{ageOf(user)}</PlainText>
      </>
    )}
    {user.isVerified && <Icon source={images.verifiedIcon} style={styles.verified} />}
  </PlainView>
)

const styles = StyleSheet.create({
  row: { alignItems: 'center', flexDirection: 'row', maxWidth: '100%' },
  text: { color: colors.onColor, fontFamily: brandFontFamily },
  name: { flexShrink: 1 },
  age: { flexShrink: 0 }, // browsers would break it
  verified: { height: scaleSize(16), marginLeft: scaleSize(7), width: scaleSize(16) },
})
