import { type StyleProp, StyleSheet, type TextStyle } from 'react-native'
import { getYearsFromDate } from '@/core/utilities/birthday'
import type { UserDetails } from '@/models/people/user-details'
import { Icon } from '@/platform/views/icon'
import { PlainView, SingleLineText } from '@/platform/views/plain-views'
import { images } from '@/resources/images'
import { brandFontFamily, colors, scaleSize } from '@/resources/theme'

type TitledUser = Pick<UserDetails, 'name' | 'birthday' | 'isVerified' | 'settings'>

/** The person's age. Undefined or false if the age is hidden. */
const ageOf = ({ birthday, settings }: TitledUser) => settings?.visibility?.age && getYearsFromDate(birthday)

export const getNameAndAge = (user: TitledUser) => user.name && [user.name, ageOf(user)].filter(Boolean).join(', ')

interface UserTitleProps {
  user: TitledUser
  style: StyleProp<TextStyle>
}

/** A person's name and age. A long name is cut off, so that the age stays visible. */
export const UserNameAndAge = ({ user, style }: UserTitleProps) => {
  const age = ageOf(user)

  return (
    <PlainView style={styles.row}>
      {user.name && (
        <>
          <SingleLineText style={[styles.text, style, styles.name]}>{age ? `${user.name},` : user.name}</SingleLineText>
          <SingleLineText style={[styles.text, style, styles.age]}>{age ? `\u00a0${age}` : ''}</SingleLineText>
        </>
      )}
      {user.isVerified && <Icon source={images.verifiedIcon} style={styles.verified} />}
    </PlainView>
  )
}

const styles = StyleSheet.create({
  row: { alignItems: 'center', flexDirection: 'row', maxWidth: '100%' },
  text: { color: colors.onColor, fontFamily: brandFontFamily },
  name: { flexShrink: 1 },
  age: { flexShrink: 0 }, // keeps browsers from cutting off the age
  verified: { height: scaleSize(16), marginLeft: scaleSize(7), width: scaleSize(16) },
})
