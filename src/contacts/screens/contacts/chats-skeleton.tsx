import { StyleSheet, View } from 'react-native'
import { Text } from '@/components/text/text'
import { TotemPicture } from '@/components/totem-picture/totem-picture'
import { useCurrentUserTotem, useGroupContacts, useTotemImageUri } from '@/hooks'
import { strings } from '@/resources/strings'
import { brandFontFamilyBold, colors, scaleSize } from '@/resources/theme'

/** For somebody who hasn't talked to anybody yet, and is in no group. */
export const ChatsSkeleton = () => {
  const { groupsIds } = useGroupContacts()
  return groupsIds.length > 0 ? null : <Nobody />
}

const Nobody = () => (
  <View style={styles.area}>
    <TotemPicture image={useTotemImageUri(useCurrentUserTotem())} size={scaleSize(120)} />
    <Text role="heading" style={styles.title}>
      {strings['contacts-list-placeholder-title']}
    </Text>
    <Text style={styles.subtitle}>{strings['contacts-list-placeholder-subtitle']}</Text>
  </View>
)

const styles = StyleSheet.create({
  area: { alignItems: 'center', paddingHorizontal: scaleSize(30), paddingTop: scaleSize(30) },
  title: { fontFamily: brandFontFamilyBold, fontSize: scaleSize(24), marginTop: scaleSize(16), textAlign: 'center' },
  subtitle: { color: colors.secondaryText, fontSize: scaleSize(14), marginTop: scaleSize(8), textAlign: 'center' },
})
