import { ActivityIndicator, StyleSheet, View } from 'react-native'
import { Late } from '@/components/loading-view/late-spinner'
import { Text } from '@/components/text/text'
import { context } from '@/context'
import { useStream } from '@/hooks'
import { SwipesErrors } from '@/models/swipes/swipes-state'
import { strings } from '@/resources/strings'
import { brandFontFamilyBold, colors, palette, scaleSize } from '@/resources/theme'
import { buttonSize, buttonsPlace, titlePlace } from '@/swipes/components/card-layout'
import { CardShade } from '@/swipes/components/gallery/card-shade'

/** Not every read that hangs has failed yet. */
const PATIENCE = 10_000

const Unreachable = () => (
  <View style={styles.words}>
    <Text role="heading" style={styles.title}>
      {strings['unread-list-title']}
    </Text>
    <Text style={styles.text}>{strings['unread-list-subtitle']}</Text>
  </View>
)

/** Stands for a card that is on its way, and says when it can't come yet. */
export const FeedLoading = ({ isFirst = false }: { isFirst?: boolean }) => {
  const hasFailed = useStream(context.swipes.selectors.error$) === SwipesErrors.Unknown

  return (
    <View aria-busy style={styles.page}>
      <CardShade />
      <ActivityIndicator size="large" color={colors.onColor} />
      {hasFailed && <Unreachable />}
      {isFirst && !hasFailed && (
        <Late patience={PATIENCE}>
          <Unreachable />
        </Late>
      )}
      <View style={[titlePlace, styles.name]} />
      <View style={buttonsPlace}>
        <View style={styles.button} />
        <View style={styles.button} />
        <View style={styles.button} />
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  page: { ...StyleSheet.absoluteFill, backgroundColor: colors.brandGround, justifyContent: 'center' },
  words: { alignItems: 'center', bottom: '50%', left: 24, paddingBottom: 40, position: 'absolute', right: 24 },
  title: { color: colors.onColor, fontFamily: brandFontFamilyBold, fontSize: 24, textAlign: 'center' },
  text: { color: colors.onColor, fontSize: 14, lineHeight: 18, marginTop: 8, textAlign: 'center' },
  name: {
    backgroundColor: palette.white2,
    borderRadius: scaleSize(10),
    height: scaleSize(29),
    right: '50%',
  },
  button: {
    backgroundColor: palette.white2,
    borderRadius: buttonSize / 2,
    height: buttonSize,
    marginBottom: scaleSize(25),
    width: buttonSize,
  },
})
