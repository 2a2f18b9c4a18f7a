import { useState } from 'react'
import { Pressable, StyleSheet, View } from 'react-native'
import { BasePicture } from '@/components/photo/base-picture'
import { Text } from '@/components/text/text'
import { brandFontFamilyBold, colors, palette, scaleSize } from '@/resources/theme'
import type { LinkPreview } from '../message-row-props'
import { openLink } from './open-link'
import { MAX_BUBBLE_WIDTH } from './sizes'

/** The same horizontal padding as for the text of a message. */
const PADDING = scaleSize(10)
const BASE = MAX_BUBBLE_WIDTH - 2 * PADDING
const NARROWEST = 170

/** Returns the size of an image. Its longer side always has the same length. */
const largeImage = (ratio: number) =>
  ratio < 1 ? { height: BASE, width: Math.max(NARROWEST, BASE * ratio) } : { height: BASE / ratio, width: BASE }

/** Measured aspect ratios by image URL, for pages that don't provide the aspect ratio. */
const measured = new Map<string, number>()

interface LinkPreviewContentProps {
  preview: LinkPreview
  isOwn: boolean
}

/** The preview of a linked page. If the image is square, it is small, and next to the text. */
export const LinkPreviewContent = ({ preview, isOwn }: LinkPreviewContentProps) => {
  const { link, title, description, image = '', aspectRatio = measured.get(image) } = preview
  const [, setRatio] = useState(aspectRatio)
  const color = isOwn ? colors.onColor : palette.fiord
  const hasWords = Boolean(title || description)
  const isSquare = aspectRatio === 1

  return (
    <Pressable role="link" aria-label={title ?? link} onPress={() => openLink(link)} style={styles.preview}>
      {hasWords && (
        <View style={styles.row}>
          <View style={styles.words}>
            {title && (
              <Text numberOfLines={2} style={[styles.title, { color }]}>
                {title}
              </Text>
            )}
            {description && (
              <Text numberOfLines={3} style={[styles.description, { color }]}>
                {description}
              </Text>
            )}
          </View>
          {image && isSquare && <BasePicture source={image} style={styles.small} />}
        </View>
      )}
      {image && aspectRatio && !isSquare && (
        <BasePicture source={image} contentFit="contain" style={[styles.large, largeImage(aspectRatio)]} />
      )}
      {image && !aspectRatio && (
        <BasePicture
          source={image}
          onLoad={({ source: { width, height } }) => {
            measured.set(image, width / height)
            setRatio(width / height)
          }}
          style={styles.unmeasured}
        />
      )}
    </Pressable>
  )
}

const SMALL = scaleSize(48)

const styles = StyleSheet.create({
  preview: { marginBottom: scaleSize(6), paddingHorizontal: PADDING },
  row: { flexDirection: 'row', gap: 5, minWidth: scaleSize(150) },
  words: { flex: 1 },
  title: { fontFamily: brandFontFamilyBold, fontSize: scaleSize(17), lineHeight: scaleSize(20), marginVertical: 6 },
  description: { fontSize: scaleSize(14), lineHeight: scaleSize(19), marginTop: 6 },
  small: { borderRadius: 12, height: SMALL, width: SMALL },
  large: {
    alignSelf: 'center',
    backgroundColor: colors.surface,
    borderRadius: 10,
    marginBottom: 4,
    marginTop: 8,
  },
  unmeasured: { height: 1, opacity: 0, position: 'absolute', width: 1 },
})
