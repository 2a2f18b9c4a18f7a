import { useEffect } from 'react'
import { ScrollView, StyleSheet, View } from 'react-native'
import { Text } from '@/components/text/text'
import { useEmptyListText } from '@/contacts/components/empty-list-text'
import { EmptyListPlaceholder } from '@/contacts/components/grid/empty-list-placeholder'
import { containerMargin } from '@/contacts/components/grid/grid-layout'
import { useNewStars } from '@/contacts/hooks/lists'
import { context } from '@/context'
import { useNewStarsTimer } from '@/hooks'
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

/** The few people who are suggested to the user for today. */
export const NewStarsScreen = () => {
  const stars = useNewStars()
  const emptyText = useEmptyListText(context.newStars.selectors, nobody)
  const { newStars, isExpiredByTime, timestamp } = useNewStarsTimer({ needTimeSubscription: false })

  // biome-ignore lint/correctness/useExhaustiveDependencies: fetches the people only when the screen opens
  useEffect(() => {
    if (!isExpiredByTime) context.newStars.actions.fetchNewStars()
  }, [])
  useEffect(() => {
    if (timestamp !== undefined) context.newStars.actions.hideNewStarBanner({ timestamp })
  }, [timestamp])

  return (
    <ScrollView scrollEnabled={stars.length > 0} style={styles.screen} contentContainerStyle={styles.page}>
      <Text role="heading" style={styles.title}>
        {strings['todays-stars']}
      </Text>
      {stars.length > 0 ? (
        <>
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
        </>
      ) : (
        <EmptyListPlaceholder text={emptyText} />
      )}
    </ScrollView>
  )
}

const nobody = { title: strings['no-users-text-2'] }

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
})
