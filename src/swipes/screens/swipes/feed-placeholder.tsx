import { ActivityIndicator, StyleSheet, View } from 'react-native'
import { ContentUnavailableView } from '@/components/failure-view/content-unavailable-view'
import { DelayedRender } from '@/components/loading-view/delayed-spinner'
import { CurrentUserTotemPicture } from '@/components/totem-picture/current-user-totem-picture'
import { context } from '@/context'
import { useStream } from '@/hooks'
import { SwipesErrors } from '@/models/swipes/swipes-state'
import { colors, palette, scaleSize } from '@/resources/theme'
import { cardButtonSize, cardButtonsPosition, cardTitlePosition } from '@/swipes/components/card-layout'
import { CardGradient } from '@/swipes/components/gallery/card-gradient'

/** In ms. If the first cards take longer, a message says that the server can't be reached. */
const PATIENCE = 10_000

/** Shown while cards are being fetched. If that fails, it shows a message that the server can't be reached. */
export const FeedPlaceholder = ({ isFirst = false }: { isFirst?: boolean }) => {
  const hasFailed = useStream(context.swipes.selectors.error$) === SwipesErrors.Unknown

  return (
    <View aria-busy style={styles.page}>
      <CardGradient />
      <ActivityIndicator size="large" color={colors.onColor} />
      {hasFailed && words}
      {isFirst && !hasFailed && <DelayedRender patience={PATIENCE}>{words}</DelayedRender>}
      <View style={[cardTitlePosition, styles.name]} />
      <View style={cardButtonsPosition}>
        <View style={styles.button} />
        <View style={styles.button} />
        <View style={styles.button} />
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  page: { ...StyleSheet.absoluteFill, backgroundColor: colors.brandGround, justifyContent: 'center' },
  words: {
    alignItems: 'center',
    bottom: '50%',
    gap: scaleSize(16),
    left: 0,
    paddingBottom: 40,
    position: 'absolute',
    right: 0,
  },
  name: {
    backgroundColor: palette.white2,
    borderRadius: scaleSize(10),
    height: scaleSize(29),
    right: '50%',
  },
  button: {
    backgroundColor: palette.white2,
    borderRadius: cardButtonSize / 2,
    height: cardButtonSize,
    marginBottom: scaleSize(25),
    width: cardButtonSize,
  },
})

const words = (
  <View style={styles.words}>
    <CurrentUserTotemPicture isSad size={scaleSize(130)} />
    <ContentUnavailableView color={colors.onColor} />
  </View>
)
