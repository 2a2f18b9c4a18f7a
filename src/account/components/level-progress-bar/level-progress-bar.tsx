import { Image, ImageBackground, StyleSheet, View } from 'react-native'
import type { useLevel } from '@/account/hooks/use-level'
import { Text } from '@/components/text/text'
import { images } from '@/resources/images'
import { strings } from '@/resources/strings'
import { brandFontFamilyBold, colors, palette, scaleSize } from '@/resources/theme'
import { countFilledSegments, LEVEL_SEGMENT_COUNT } from './count-filled-segments'

const { levelBar, firstItem, arrow, hexagon } = images.levelProgressBar
const segments = Array.from({ length: LEVEL_SEGMENT_COUNT }, (_, index) => index)

/** Shows the user's level, and the progress towards the next one. */
export const LevelProgressBar = (progress: ReturnType<typeof useLevel>) => {
  const { isKnown, level, currentUserExperience, experienceForNextLevel, levelExperience } = progress
  const lit = countFilledSegments(progress)
  const goal = levelExperience > 0 ? ` / ${experienceForNextLevel}` : ''
  // While the experience isn't known, a space keeps the height of the line.
  const experience = isKnown ? `${currentUserExperience}${goal}` : ' '

  return (
    <View
      role="progressbar"
      aria-label={isKnown ? `${strings['your-level']} ${level}` : strings['your-level']}
      aria-busy={!isKnown}
      aria-valuemin={0}
      aria-valuemax={LEVEL_SEGMENT_COUNT}
      aria-valuenow={lit}
      aria-valuetext={isKnown ? `${experience} ${strings.xp}` : undefined}
      style={styles.row}
    >
      <View>
        <ImageBackground source={levelBar} resizeMode="stretch" style={styles.bar}>
          <Text style={styles.level}>{isKnown && level}</Text>
          <View style={styles.segments}>
            {segments.map((index) => (
              <Image
                key={index}
                source={firstItem}
                style={[styles.segment, index % 2 === 1 && styles.turned, index >= lit && styles.unlit]}
              />
            ))}
          </View>
        </ImageBackground>
        <Text style={styles.experience}>{experience}</Text>
      </View>
      <Image source={arrow} style={styles.arrow} />
      <ImageBackground source={hexagon} style={styles.hexagon}>
        <Text style={[styles.nextLevel, level + 1 > 9 && styles.twoDigits]}>{isKnown && level + 1}</Text>
      </ImageBackground>
    </View>
  )
}

const barWidth = scaleSize(262)
const barHeight = barWidth / 5

const styles = StyleSheet.create({
  row: { flexDirection: 'row', justifyContent: 'space-between', marginHorizontal: 20 },
  bar: { height: barHeight, justifyContent: 'center', width: barWidth },
  level: {
    color: palette.electricViolet,
    fontFamily: brandFontFamilyBold,
    fontSize: scaleSize(26),
    position: 'absolute',
    textAlign: 'center',
    width: '20%',
  },
  segments: { flexDirection: 'row', left: '20.5%', position: 'absolute', right: 0 },
  // The width of one segment, as a part of the row of segments.
  segment: { height: 0.42 * barHeight, width: '8.68%' },
  turned: { marginHorizontal: -scaleSize(1), transform: [{ rotate: '180deg' }] },
  unlit: { opacity: 0.1 },
  experience: {
    color: colors.onColor,
    fontFamily: brandFontFamilyBold,
    fontSize: scaleSize(13),
    marginRight: scaleSize(14),
    textAlign: 'right',
  },
  arrow: { height: scaleSize(16), marginTop: (barHeight - scaleSize(16)) / 2, width: scaleSize(16) },
  hexagon: {
    height: scaleSize(52),
    justifyContent: 'center',
    transform: [{ rotate: '13deg' }],
    width: scaleSize(46),
  },
  nextLevel: {
    color: colors.onColor,
    fontFamily: brandFontFamilyBold,
    fontSize: scaleSize(24),
    paddingHorizontal: 10,
    textAlign: 'center',
  },
  twoDigits: { paddingHorizontal: 5 },
})
