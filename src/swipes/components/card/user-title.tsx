import { Image, StyleSheet, View } from 'react-native'
import { Text } from '@/components/text/text'
import { getYearsFromDate } from '@/core/utilities/birthday'
import type { UserDetails } from '@/models/people/user-details'
import { images } from '@/resources/images'
import { brandFontFamilySemibold, colors, scaleSize } from '@/resources/theme'

type UserTitleProps = Pick<UserDetails, 'name' | 'birthday' | 'isVerified' | 'settings'>

/** The end of a title: ", 26", for those who show their age. */
const ageOf = ({ birthday, settings }: UserTitleProps) => {
  const age = settings?.visibility?.age && getYearsFromDate(birthday)
  return age ? `, ${age}` : ''
}

export const titleOf = (user: UserTitleProps) => user.name && user.name + ageOf(user)

/** A name on a photo, with the age of those who show it. A long name leaves room for what follows. */
export const UserTitle = (user: UserTitleProps) => (
  <View style={styles.row}>
    {user.name && (
      <>
        <Text numberOfLines={1} style={[styles.text, styles.name]}>
          {user.name}
        </Text>
        <Text style={styles.text}>{ageOf(user)}</Text>
      </>
    )}
    {user.isVerified && <Image source={images.verifiedIcon} style={styles.verified} />}
  </View>
)

const styles = StyleSheet.create({
  row: { alignItems: 'center', flexDirection: 'row' },
  text: {
    color: colors.onColor,
    fontFamily: brandFontFamilySemibold,
    fontSize: scaleSize(24),
    lineHeight: scaleSize(29),
  },
  name: { flexShrink: 1 },
  verified: { height: scaleSize(16), marginLeft: scaleSize(7), top: scaleSize(2), width: scaleSize(16) },
})
