import { StyleSheet, View } from 'react-native'
import { Text } from '@/components/text/text'
import { CurrentUserTotemPicture } from '@/components/totem-picture/current-user-totem-picture'
import { unavailableListText } from '@/contacts/components/empty-list-text'
import { useListedGroupIds } from '@/contacts/hooks/lists'
import { context } from '@/context'
import { useStream } from '@/hooks'
import { strings } from '@/resources/strings'
import { brandFontFamilyBold, colors, iphone6media, scaleSize } from '@/resources/theme'

/** Shown if the list contains neither chats nor groups. */
export const ChatsSkeleton = () => {
  return useListedGroupIds().length > 0 ? null : <Nobody />
}

const nobodyYet = {
  title: strings['contacts-list-placeholder-title'],
  subtitle: strings['contacts-list-placeholder-subtitle'],
}

const Nobody = () => {
  const isFirstFetchPending = useStream(context.contacts.selectors.isFirstFetchPending$)
  const { title, subtitle } = useStream(context.contacts.selectors.isUnknown$) ? unavailableListText : nobodyYet

  return (
    <View style={styles.area}>
      <CurrentUserTotemPicture size={totemSize} />
      <Text role="heading" style={styles.title}>
        {title}
      </Text>
      {!isFirstFetchPending && <Text style={styles.subtitle}>{subtitle}</Text>}
    </View>
  )
}

/** The totem is smaller on medium-sized phones. Otherwise, the tab bar would cover the text below the totem. */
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
