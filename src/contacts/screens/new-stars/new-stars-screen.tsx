import { useEffect } from 'react'
import { ScrollView, StyleSheet, View } from 'react-native'
import { Text } from '@/components/text/text'
import { TotemPicture } from '@/components/totem-picture/totem-picture'
import { containerMargin } from '@/contacts/components/grid/grid-layout'
import { useNewStars } from '@/contacts/hooks/lists'
import { context } from '@/context'
import { useCurrentUserTotem, useNewStarsTimer, useTotemImageUri } from '@/hooks'
import { strings } from '@/resources/strings'
import {
  bottomInset,
  brandFontFamilyHeavy,
  brandFontFamilySemibold,
  colors,
  palette,
  scaleSize,
} from '@/resources/theme'
import { NewStarsCard } from './new-stars-card'
import { NewStarsTimer } from './new-stars-timer'

/** A few people to meet within a day. */
export const NewStarsScreen = () => {
  const stars = useNewStars()
  const { newStars, isExpiredByTime, timestamp } = useNewStarsTimer({ needTimeSubscription: false })

  // biome-ignore lint/correctness/useExhaustiveDependencies: once for each opening
  useEffect(() => {
    if (!isExpiredByTime) context.newStars.actions.fetchNewStars()
  }, [])
  useEffect(() => {
    if (timestamp !== undefined) context.newStars.actions.hideNewStarBanner({ timestamp })
  }, [timestamp])

  return (
    <ScrollView style={styles.screen} contentContainerStyle={styles.page}>
      <Text role="heading" style={styles.title}>
        {strings['todays-stars']}
      </Text>
      <View style={styles.time}>
        <Text style={styles.label}>{strings['expire-in']}</Text>
        <NewStarsTimer />
      </View>
      <View style={styles.cards}>
        {stars.map(({ 'user-details': user }) =>
          user ? (
            <NewStarsCard key={user.id} user={user} hasMessages={newStars[user.id]?.hasMessages ?? false} />
          ) : null,
        )}
      </View>
      {stars.length === 0 && <Nobody />}
    </ScrollView>
  )
}

const Nobody = () => (
  <View style={styles.nobody}>
    <TotemPicture image={useTotemImageUri(useCurrentUserTotem())} size={scaleSize(120)} />
    <Text style={styles.nobodyText}>{strings['no-users-text-2']}</Text>
  </View>
)

const styles = StyleSheet.create({
  screen: { backgroundColor: colors.background, flex: 1 },
  page: { paddingBottom: bottomInset + scaleSize(20) },
  title: {
    color: palette.electricViolet,
    fontFamily: brandFontFamilyHeavy,
    fontSize: scaleSize(36),
    textAlign: 'center',
  },
  time: { alignItems: 'center', flexDirection: 'row', justifyContent: 'center', marginVertical: scaleSize(12) },
  label: { fontFamily: brandFontFamilySemibold, fontSize: scaleSize(15), marginRight: scaleSize(8) },
  cards: { flexDirection: 'row', flexWrap: 'wrap', paddingHorizontal: containerMargin },
  nobody: { alignItems: 'center', gap: scaleSize(32), marginTop: scaleSize(60) },
  nobodyText: { color: colors.secondaryText, fontSize: scaleSize(16), textAlign: 'center' },
})
