import { StyleSheet, View } from 'react-native'
import { GradientBackground } from '@/components/gradient-background/gradient-background'
import { Text } from '@/components/text/text'
import { brandFontFamilyBold, colors, scaleSize } from '@/resources/theme'
import { GroupMembersLast } from './group-members-last'

interface GroupSystemPersonalMessageProps {
  text: string
  groupId: string
  navigationDisabled?: boolean
}

/** A message that only this user sees, with photos of some members below it. */
export const GroupSystemPersonalMessage = ({ text, ...members }: GroupSystemPersonalMessageProps) => (
  <View>
    <GradientBackground style={styles.card}>
      <Text style={styles.text}>{text}</Text>
    </GradientBackground>
    <GroupMembersLast {...members} />
  </View>
)

const styles = StyleSheet.create({
  card: {
    borderRadius: scaleSize(10),
    marginBottom: scaleSize(15),
    overflow: 'hidden',
    paddingHorizontal: scaleSize(8),
    paddingVertical: scaleSize(14),
  },
  text: {
    color: colors.onColor,
    fontFamily: brandFontFamilyBold,
    fontSize: scaleSize(16),
    lineHeight: scaleSize(19),
    textAlign: 'center',
  },
})
