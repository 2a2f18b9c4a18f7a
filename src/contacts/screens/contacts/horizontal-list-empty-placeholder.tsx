import { Pressable, StyleSheet, View } from 'react-native'
import { ContentUnavailableView } from '@/components/failure-view/content-unavailable-view'
import { Text } from '@/components/text/text'
import { useLikes, useListedGroupIds } from '@/contacts/hooks/lists'
import { context } from '@/context'
import { useStream } from '@/hooks'
import { Navigator } from '@/navigation/navigator'
import { AppRoutes, ContactRoutes } from '@/navigation/routes'
import { strings } from '@/resources/strings'
import { brandFontFamilyBold, colors, palette, scaleSize } from '@/resources/theme'
import {
  matchesListHeight,
  matchesListPadding,
  matchItemMargin,
  matchItemPhotoHeight,
  matchItemWidth,
} from './matches-list-layout'

/**
 * Shown if the user has no matches without a chat. A press opens the received likes. If there are no likes, a press
 * opens the feed.
 */
export const HorizontalListEmptyPlaceholder = () => {
  const hasLikes = useLikes().likesIds.length > 0
  // `ChatsSkeleton` shows a failed request, but isn't visible if there are groups. This placeholder shows the failure
  // then.
  const hasGroups = useListedGroupIds().length > 0
  const isFirstFetchPending = useStream(context.matches.selectors.isFirstFetchPending$)
  const isUnknown = useStream(context.matches.selectors.isUnknown$)
  const text = strings[hasLikes ? 'see-who-likes' : 'do-more-likes']

  if (isFirstFetchPending || isUnknown)
    return (
      <View style={styles.row}>
        {faintCards}
        {isUnknown && hasGroups && (
          <View style={styles.words}>
            <ContentUnavailableView />
          </View>
        )}
      </View>
    )
  return (
    <Pressable
      role="button"
      aria-label={text.replaceAll('\n', ' ')}
      onPress={() => Navigator.navigate(hasLikes ? ContactRoutes.Likes : AppRoutes.SwipesTab)}
      style={({ pressed }) => [styles.row, pressed && styles.pressed]}
    >
      <View style={[styles.card, styles.first]}>
        <Text style={styles.text}>{text}</Text>
      </View>
      {faintCards}
    </Pressable>
  )
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', height: matchesListHeight, overflow: 'hidden', paddingHorizontal: matchesListPadding },
  pressed: { opacity: 0.7 },
  card: { borderRadius: scaleSize(5), height: matchItemPhotoHeight, margin: matchItemMargin, width: matchItemWidth },
  first: { backgroundColor: palette.electricViolet, justifyContent: 'flex-end', padding: scaleSize(8) },
  faint: { opacity: 0.1 },
  words: {
    height: matchItemPhotoHeight,
    justifyContent: 'center',
    left: 0,
    position: 'absolute',
    right: 0,
    top: matchItemMargin,
  },
  text: {
    color: colors.onColor,
    fontFamily: brandFontFamilyBold,
    fontSize: scaleSize(22),
    lineHeight: scaleSize(23),
  },
})

const tints = [palette.electricViolet, palette.neonPink, palette.softBlue]
const faintCards = tints.map((backgroundColor) => (
  <View key={backgroundColor} style={[styles.card, styles.faint, { backgroundColor }]} />
))
