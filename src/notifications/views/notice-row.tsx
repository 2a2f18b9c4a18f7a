import { type ReactNode, useEffect } from 'react'
import { Image, type ImageSourcePropType, type ImageStyle, type StyleProp, StyleSheet, View } from 'react-native'
import { Text } from '@/components/text/text'
import { useAnnounceText } from '@/hooks'
import { whenIdle } from '@/platform/timing/when-idle'
import { brandFontFamily, brandFontFamilyBold, colors, palette } from '@/resources/theme'
import type { NoticePayload, NotificationType } from '../local-notification'

export interface NoticeProps<Type extends NotificationType = NotificationType> {
  payload: NoticePayload<Type>
  /**
   * Call this when the notice's content is complete. The time for which the banner is visible then starts, or starts
   * again.
   */
  onReady: () => void
}

interface NoticeRowProps extends Pick<NoticeProps, 'onReady'> {
  picture?: ImageSourcePropType
  pictureStyle?: StyleProp<ImageStyle>
  /** The photo of a person or group, instead of `picture`. */
  photo?: ReactNode
  title: string
  isTitlePlain?: boolean
  subtitle?: string
  /** The maximum number of lines of `subtitle`. Longer text is cut. */
  subtitleLines?: number
  /** The text of another person's message. */
  text?: string
}

const LONGEST_WAIT = 1000

/** The layout of all notices: a picture, with one or more texts beside it. */
export const NoticeRow = ({
  picture,
  pictureStyle,
  photo,
  title,
  isTitlePlain,
  subtitle = '',
  subtitleLines,
  text = '',
  onReady,
}: NoticeRowProps) => {
  // biome-ignore lint/correctness/useExhaustiveDependencies: a new title restarts the time for which the notice is visible
  useEffect(() => whenIdle(onReady, LONGEST_WAIT), [onReady, title])
  useAnnounceText(`${title} ${subtitle}${text}`)

  return (
    <View style={styles.row}>
      <View style={styles.pictureColumn}>
        {photo ?? <Image aria-hidden source={picture} resizeMode="contain" style={pictureStyle} />}
      </View>
      <View style={styles.texts}>
        <Text style={[styles.title, isTitlePlain && styles.plain]}>{title}</Text>
        {subtitle !== '' && (
          <Text numberOfLines={subtitleLines} style={styles.subtitle}>
            {subtitle}
          </Text>
        )}
        {text !== '' && (
          <Text numberOfLines={2} style={[styles.title, styles.plain]}>
            {text}
          </Text>
        )}
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  row: { alignItems: 'center', flexDirection: 'row', minHeight: 55, paddingVertical: 15 },
  pictureColumn: { alignItems: 'center', width: 70 },
  texts: { flex: 1, paddingRight: 17 },
  title: { color: colors.onColor, fontFamily: brandFontFamilyBold, fontSize: 16, lineHeight: 20 },
  plain: { fontFamily: brandFontFamily },
  subtitle: { color: palette.nepal, fontSize: 16, lineHeight: 20 },
})
