import { useEffect } from 'react'
import { Image, Pressable, StyleSheet, View } from 'react-native'
import Animated, { FadeInUp } from 'react-native-reanimated'
import { Text } from '@/components/text/text'
import { images } from '@/resources/images'
import { strings } from '@/resources/strings'
import { brandFontFamilySemibold, colors, hitSlop } from '@/resources/theme'
import { questionTop } from '../../components/quiz-layout'

export interface Notice {
  title: string
  subtitle: string
}

const TIME_TO_READ = 5000

/** Says from the upper edge what is wrong, and leaves by itself. */
export const NoticeBanner = ({ notice, onClose }: { notice: Notice; onClose: () => void }) => {
  // biome-ignore lint/correctness/useExhaustiveDependencies: a new notice gets its full time, a new callback doesn't
  useEffect(() => {
    const timer = setTimeout(onClose, TIME_TO_READ)
    return () => clearTimeout(timer)
  }, [notice])

  return (
    <Animated.View role="alert" entering={FadeInUp.duration(200)} style={styles.banner}>
      <View style={styles.texts}>
        <Text style={styles.title}>{notice.title}</Text>
        <Text style={styles.subtitle}>{notice.subtitle}</Text>
      </View>
      <Pressable role="button" aria-label={strings.close} hitSlop={hitSlop} onPress={onClose}>
        <Image source={images.closeIconWhite} style={styles.close} />
      </Pressable>
    </Animated.View>
  )
}

const styles = StyleSheet.create({
  banner: {
    alignItems: 'center',
    backgroundColor: colors.background,
    borderRadius: 18,
    flexDirection: 'row',
    gap: 12,
    left: 12,
    paddingHorizontal: 18,
    paddingVertical: 10,
    position: 'absolute',
    right: 12,
    top: questionTop - 14,
  },
  texts: { flex: 1, gap: 2 },
  title: { fontFamily: brandFontFamilySemibold, fontSize: 16, lineHeight: 20 },
  subtitle: { color: colors.secondaryText, fontSize: 15, lineHeight: 19 },
  close: { height: 20, tintColor: colors.text, width: 20 },
})
