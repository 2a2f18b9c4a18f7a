import { memo } from 'react'
import { StyleSheet, View } from 'react-native'
import { ExpandableText } from '@/components/read-more/expandable-text'
import { Text } from '@/components/text/text'
import { useTotem } from '@/hooks'
import { formatString, strings } from '@/resources/strings'
import { brandFontFamilyBold, colors, palette, scaleSize } from '@/resources/theme'
import { CharacteristicsItem } from './characteristics-item'
import { UnlockHintArrows } from './unlock-hint-arrows'

interface TotemDescriptionProps {
  totemId: string
  /** The pronoun of the totem's owner, for a title such as "They are Lally". */
  pronoun?: string
  /** Whether the totem is locked. */
  isHidden: boolean
}

export const TotemDescription = memo(({ isHidden, ...totem }: TotemDescriptionProps) =>
  isHidden ? <LockedTotem /> : <KnownTotem {...totem} />,
)

const LockedTotem = () => (
  <View style={styles.lockedPage}>
    <View style={[styles.box, styles.lockedBox]}>
      <Text role="heading" style={[styles.title, styles.centred]}>
        {strings['totem-is-locked']}
      </Text>
      <Text style={[styles.text, styles.centred]}>{strings['totem-is-locked-description']}</Text>
      <Text style={[styles.text, styles.centred]}>
        {strings.use}
        <Text style={styles.bold}>{` ${strings['opening-line']} `}</Text>
        {strings['or-press']}
        <Text style={styles.bold}>{` ${strings.like} `}</Text>
      </Text>
    </View>
    <UnlockHintArrows />
  </View>
)

/** Returns the beginning of the title, such as "They ". Without a pronoun, returns an empty text. */
const startOf = (pronoun?: string) => (pronoun ? `${pronoun.charAt(0).toUpperCase()}${pronoun.slice(1)} ` : '')

const KnownTotem = ({ totemId, pronoun }: Omit<TotemDescriptionProps, 'isHidden'>) => {
  const { name, description = '', characteristics = [] } = useTotem(totemId)
  const isNamed = strings[pronoun === 'they' ? 'are-totem' : 'is-totem']

  if (!name) return null
  return (
    <View style={styles.page}>
      <View style={styles.box}>
        <Text role="heading" style={styles.title}>
          {startOf(pronoun) + formatString(isNamed, name)}
        </Text>
        <ExpandableText
          text={description}
          lines={6}
          moreTitle={strings['read-more-1']}
          lessTitle={strings['read-less']}
          style={styles.text}
        />
      </View>
      <View style={styles.box}>
        {characteristics.map(
          (trait, place) =>
            place % 2 === 0 && (
              <CharacteristicsItem
                key={trait.name}
                resultChunks={characteristics.slice(place, place + 2)}
                index={place / 2}
              />
            ),
        )}
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  page: { paddingHorizontal: scaleSize(20), paddingTop: scaleSize(13) },
  lockedPage: { paddingHorizontal: scaleSize(20), paddingTop: scaleSize(68) },
  box: {
    backgroundColor: palette.daisyBush7,
    borderRadius: 20,
    marginBottom: scaleSize(15),
    padding: scaleSize(16),
  },
  lockedBox: { marginBottom: scaleSize(5) },
  title: {
    color: colors.onColor,
    fontFamily: brandFontFamilyBold,
    fontSize: scaleSize(20),
    lineHeight: scaleSize(24),
    marginBottom: scaleSize(8),
  },
  text: { color: colors.onColor, fontSize: scaleSize(15), lineHeight: scaleSize(20) },
  bold: { fontFamily: brandFontFamilyBold },
  centred: { textAlign: 'center' },
})
