import { StyleSheet } from 'react-native'
import { images } from '@/resources/images'
import { brandFontFamilyBold, iphone5media, iphone6media, palette, smallCapitalsStyle } from '@/resources/theme'
import { whiteGradientStyle } from '../../components/decorations'
import { MultipleChoiceQuestion, SingleChoiceQuestion } from './choice-question'
import { SliderQuestion } from './slider-question'
import { YesOrNoQuestion } from './yes-or-no-question'

/** The screens of the fourteen quiz questions, in their order. */

export const FoodQuestion = () => (
  <SingleChoiceQuestion
    background={palette.electricViolet}
    decorations={[
      [images.whiteGradient, { ...whiteGradientStyle, left: -90, top: 90 }],
      [images.pinkRing, { right: -18, top: 14 }],
      [images.pinkX, { bottom: 10, left: -12 }],
    ]}
    list={{ numberOfColumns: 2 }}
  />
)

export const FriendsQuestion = () => (
  <SingleChoiceQuestion
    background={palette.dodgerBlue}
    decorations={[
      [images.whiteGradient, { ...whiteGradientStyle, left: -100, top: 60 }],
      [images.cube, { right: -26, top: -14 }],
    ]}
    list={{ numberOfColumns: 2 }}
  />
)

export const SelfDescriptionQuestion = () => (
  <MultipleChoiceQuestion
    background={palette.electricViolet}
    decorations={[
      [images.whiteGradient, { ...whiteGradientStyle, left: -90, top: 40 }],
      [images.pinkRingFilled, { right: -22, top: 8 }],
    ]}
    scrolls
    list={{ numberOfColumns: 1, transparent: true }}
  />
)

export const HeadOrHeartQuestion = () => (
  <SliderQuestion
    background={palette.white}
    hasLightGround
    picture={images.threeCubes}
    leftIcon={images.brainIcon}
    rightIcon={images.pinkHeartIcon}
  />
)

export const DescribesYouQuestion = () => (
  <SingleChoiceQuestion
    background={palette.codGray}
    decorations={[
      [images.whiteGradientLarge, { ...whiteGradientStyle, left: -160, top: -60 }],
      [images.pinkXs, { bottom: -44, height: 168, right: -30, width: 182 }],
    ]}
    list={{
      numberOfColumns: 2,
      transparent: true,
      selectedColor: palette.electricViolet,
      itemStyle: styles.darkTile,
      textStyle: styles.darkTileText,
    }}
  />
)

export const ConflictsQuestion = () => (
  <SingleChoiceQuestion
    background={palette.dodgerBlue}
    decorations={[[images.whiteGradientLarge, { ...whiteGradientStyle, right: -180, top: 40 }]]}
    scrolls
    list={{ numberOfColumns: 1, transparent: true }}
  />
)

export const PartnerQuestion = () => (
  <SingleChoiceQuestion
    background={palette.neonPink}
    decorations={[[images.whiteGradientLarge, { ...whiteGradientStyle, left: -180, top: 140 }]]}
    scrolls
    list={{ numberOfColumns: 1, transparent: true }}
  />
)

export const SayQuestion = () => (
  <SingleChoiceQuestion
    background={palette.electricViolet}
    decorations={[
      [images.whiteGradientLarge, { ...whiteGradientStyle, right: -160, top: 240 }],
      [images.pinkRing, { right: -18, top: 14 }],
      [images.cube, { bottom: -28, right: -20 }],
      [images.pinkX, { bottom: 14, left: 40 }],
    ]}
    scrolls
    list={{ numberOfColumns: 1, transparent: true }}
  />
)

export const DailyRoutineQuestion = () => (
  <SliderQuestion
    background={palette.white}
    hasLightGround
    picture={images.cubesWithRing}
    leftIcon={images.likeArm}
    leftIconStyle={{ transform: [{ rotate: '-163deg' }] }}
    rightIcon={images.likeArm}
    rightIconStyle={{ transform: [{ rotate: '15deg' }] }}
  />
)

export const GenderNeutralQuestion = () => <YesOrNoQuestion background={palette.white} hasLightGround />

export const SocialLifeQuestion = () => (
  <SingleChoiceQuestion
    background={palette.dodgerBlue}
    decorations={[
      [images.whiteGradientLarge, { ...whiteGradientStyle, left: -200, top: 0 }],
      [images.whiteGradientLarge, { ...whiteGradientStyle, bottom: -100, right: -180 }],
      [images.pinkRings, { bottom: -18, right: -24 }],
    ]}
    scrolls
    list={{ numberOfColumns: 1, transparent: true }}
  />
)

export const YourTypeQuestion = () => (
  <MultipleChoiceQuestion
    background={palette.fog}
    hasLightGround
    decorations={[[images.sphere, { height: 150, right: -44, top: -36, width: 150 }]]}
    scrolls
    list={{ numberOfColumns: 1, transparent: true, itemStyle: styles.darkRow }}
  />
)

export const PartyQuestion = () => (
  <SingleChoiceQuestion background={palette.electricViolet} scrolls list={{ numberOfColumns: 2 }} />
)

export const MusicArtistQuestion = () => (
  <SingleChoiceQuestion
    background={palette.neonPink}
    decorations={[
      [images.whiteGradient, { ...whiteGradientStyle, left: -100, top: 60 }],
      [images.whiteGradient, { ...whiteGradientStyle, bottom: -60, right: -90 }],
    ]}
    list={{ numberOfColumns: 2 }}
  />
)

const tileColor = '#222222'

const styles = StyleSheet.create({
  darkTile: {
    alignItems: 'flex-start',
    backgroundColor: tileColor,
    flex: 1,
    paddingHorizontal: 18,
    paddingVertical: 18,
  },
  darkTileText: {
    ...smallCapitalsStyle(30),
    fontFamily: brandFontFamilyBold,
    lineHeight: 32,
    ...iphone6media({ ...smallCapitalsStyle(26), lineHeight: 28 }),
    ...iphone5media({ ...smallCapitalsStyle(23), lineHeight: 25 }),
  },
  darkRow: { backgroundColor: palette.fiord },
})
