import { memo, type ReactNode } from 'react'
import {
  Image,
  type ImageSourcePropType,
  type ImageStyle,
  Pressable,
  type StyleProp,
  StyleSheet,
  type TextStyle,
  View,
} from 'react-native'
import { Text } from '@/components/text/text'
import { colors, palette } from '@/resources/theme'
import { RowArrow } from './row-arrow'
import { SETTINGS_PADDING } from './settings-padding'

interface ProfileSettingsNavButtonProps {
  text: string
  /** A small picture directly after the label. */
  textIconSource?: ImageSourcePropType
  textIconStyles?: StyleProp<ImageStyle>
  subtitle?: string
  /** Shown at the right end of the row, in place of the arrow. */
  rightComponent?: ReactNode
  textStyle?: StyleProp<TextStyle>
  onPress: () => void
}

/** A row of the settings or the FAQ. The whole row is a button. */
export const ProfileSettingsNavButton = memo((props: ProfileSettingsNavButtonProps) => (
  <Pressable role="button" onPress={props.onPress} style={({ pressed }) => [styles.row, pressed && styles.pressed]}>
    <View style={styles.column}>
      <View style={styles.line}>
        <Text style={[styles.label, props.textStyle]}>{props.text}</Text>
        {props.textIconSource && (
          <Image source={props.textIconSource} resizeMode="contain" style={props.textIconStyles} />
        )}
      </View>
      {props.subtitle ? <Text style={styles.subtitle}>{props.subtitle}</Text> : null}
    </View>
    <View style={styles.end}>{props.rightComponent ?? <RowArrow />}</View>
  </Pressable>
))

const styles = StyleSheet.create({
  row: {
    alignItems: 'center',
    flexDirection: 'row',
    justifyContent: 'space-between',
    minHeight: 60, // `minHeight` instead of `height`, because long texts need a second line
    paddingLeft: SETTINGS_PADDING,
    paddingRight: 16,
    paddingVertical: 8,
  },
  pressed: { opacity: 0.5 },
  column: { flexShrink: 1, gap: 2, maxWidth: '90%' },
  line: { alignItems: 'center', flexDirection: 'row' },
  label: { color: palette.oxfordBlue, flexShrink: 1, fontSize: 16, lineHeight: 19 },
  subtitle: { color: colors.secondaryText, fontSize: 14, lineHeight: 18 },
  end: { alignItems: 'center', height: 24, justifyContent: 'center', width: 24 },
})
