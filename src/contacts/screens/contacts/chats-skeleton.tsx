import { StyleSheet, View } from 'react-native'
import { Text } from '@/components/text/text'
import { CurrentUserTotem } from '@/components/totem-picture/current-user-totem'
import { unavailableListText } from '@/contacts/components/empty-list-text'
import { useListedGroupIds } from '@/contacts/hooks/lists'
import { context } from '@/context'
import { useStream } from '@/hooks'
import { strings } from '@/resources/strings'
import { brandFontFamilyBold, colors, iphone6media, scaleSize } from '@/resources/theme'

/** For somebody who hasn't talked to anybody yet, and sees no group. */
export const ChatsSkeleton = () => {
  return useListedGroupIds().length > 0 ? null : <Nobody />
}

const nobodyYet = {
  title: strings['contacts-list-placeholder-title'],
  subtitle: strings['contacts-list-placeholder-subtitle'],
}

const Nobody = () => {
  const isAwaited = useStream(context.contacts.selectors.isAwaited$)
  const { title, subtitle } = useStream(context.contacts.selectors.isUnknown$) ? unavailableListText : nobodyYet

  return (
    <View style={styles.area}>
      <CurrentUserTotem size={totemSize} />
      <Text role="heading" style={styles.title}>
        {title}
      </Text>
      {!isAwaited && <Text style={styles.subtitle}>{subtitle}</Text>}
    </View>
  )
}

/** On a low screen the words would stand beneath the tab bar. */
const { width: totemSize } = { width: scaleSize(120), ...iphone6media({ width: scaleSize(72) }) }

const styles = StyleSheet.create({
  area: {
    alignItems: 'center',
    paddingHorizontal: scaleSize(30),
    paddingTop: scaleSize(30),
    ...iphone6media({ paddingTop: 0 }),
  },
  title: { fontFamily: brandFontFamilyBold, fontSize: scaleSize(24), marginTop: scaleSize(16), textAlign: 'center' },
  subtitle: { color: colors.secondaryText, fontSize: scaleSize(14), marginTop: scaleSize(8), textAlign: 'center' },
})
