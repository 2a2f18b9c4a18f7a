import { useRef, useState } from 'react'
import { Image, Pressable, StyleSheet, View, type ViewInstance } from 'react-native'
import Animated, { useAnimatedScrollHandler, useSharedValue } from 'react-native-reanimated'
import { HintsPagination } from '@/components/hints-pagination/hints-pagination'
import { Popover } from '@/components/layers/popover'
import { Text } from '@/components/text/text'
import { horizontalPageStyle, horizontalPagingProps } from '@/platform/lists/paging'
import { images } from '@/resources/images'
import { strings } from '@/resources/strings'
import { brandFontFamilyBold, colors, hitSlop, palette, scaleSize, scaleSizeByHeight } from '@/resources/theme'
import { DonationInfoItem, donationInfoItemHeight, donationInfoItemWidth } from './donation-info-item'

const pages = [
  [strings['pride-donation-info-part-1'], { source: images.prideSupport }, strings['pride-donation-info-part-2']],
  [strings['pride-donation-info-2']],
]

/** A small "i" button that opens a description of the charity. */
export const DonationInfo = () => {
  const button = useRef<ViewInstance>(null)
  const [isOpen, setIsOpen] = useState(false)
  const scrollX = useSharedValue(0)
  const follow = useAnimatedScrollHandler(({ contentOffset }) => {
    scrollX.value = contentOffset.x
  })

  return (
    <>
      <Pressable
        ref={button}
        role="button"
        aria-label={strings['about-the-charity']}
        aria-expanded={isOpen}
        hitSlop={hitSlop}
        onPress={() => setIsOpen(true)}
        style={[styles.button, isOpen && styles.open]}
      >
        <Text style={styles.letter}>i</Text>
      </Pressable>
      {isOpen && (
        <Popover
          label={strings['about-the-charity']}
          anchor={button}
          onClose={() => setIsOpen(false)}
          style={styles.popover}
        >
          <View style={styles.pages}>
            <Animated.ScrollView
              horizontal
              bounces={false}
              showsHorizontalScrollIndicator={false}
              scrollEventThrottle={16}
              onScroll={follow}
              {...horizontalPagingProps}
            >
              {pages.map((pieces) => (
                <View key={`${pieces[0]}`} style={[styles.page, horizontalPageStyle]}>
                  <DonationInfoItem hintDescription={pieces} />
                </View>
              ))}
            </Animated.ScrollView>
            <HintsPagination
              total={pages.length}
              scrollX={scrollX}
              contentWidth={donationInfoItemWidth}
              itemStyles={styles.dot}
            />
          </View>
          <View style={styles.ornaments}>
            <Image source={images.donationInfoStarsGroup} style={styles.stars} />
            <Image source={images.donationInfoStar} style={[styles.star, styles.starAbove]} />
            <Image source={images.donationInfoStar} style={[styles.star, styles.starBeside]} />
            <Image source={images.donationInfoStar} style={[styles.star, styles.starBelow]} />
            <Image
              source={images.donationCompanyLabel}
              resizeMode="contain"
              style={[styles.company, { tintColor: palette.white }]}
            />
          </View>
        </Popover>
      )}
    </>
  )
}

const styles = StyleSheet.create({
  button: {
    alignItems: 'center',
    backgroundColor: palette.purple,
    borderRadius: scaleSize(10),
    height: scaleSize(20),
    justifyContent: 'center',
    opacity: 0.3,
    position: 'absolute',
    right: scaleSize(52),
    top: scaleSize(5),
    width: scaleSize(20),
  },
  open: { opacity: 1 },
  letter: {
    color: colors.onColor,
    fontFamily: brandFontFamilyBold,
    fontSize: scaleSize(13),
    lineHeight: scaleSize(16),
  },
  popover: {
    backgroundColor: palette.purple,
    borderRadius: 12,
    paddingHorizontal: scaleSize(12),
    paddingVertical: scaleSizeByHeight(16),
  },
  page: { height: donationInfoItemHeight, width: donationInfoItemWidth },
  pages: { width: donationInfoItemWidth },
  dot: { backgroundColor: palette.white, height: scaleSize(7), width: scaleSize(7) },
  ornaments: { ...StyleSheet.absoluteFill, pointerEvents: 'none' },
  stars: {
    height: scaleSize(34),
    left: scaleSize(8),
    opacity: 0.9,
    position: 'absolute',
    top: -scaleSize(14),
    width: scaleSize(47),
  },
  star: { height: scaleSize(18), position: 'absolute', width: scaleSize(18) },
  starAbove: { right: scaleSize(30), top: -scaleSize(8) },
  starBeside: { left: -scaleSize(7), top: '55%' },
  starBelow: { bottom: scaleSize(10), left: scaleSize(20) },
  company: { bottom: 0, height: scaleSize(46), opacity: 0.35, position: 'absolute', right: 0, width: scaleSize(82) },
})
