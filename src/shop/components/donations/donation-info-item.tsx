import { Image, type ImageSourcePropType, StyleSheet, View } from 'react-native'
import { Text } from '@/components/text/text'
import { colors, scaleSize, scaleSizeByHeight } from '@/resources/theme'

export const donationInfoItemWidth = scaleSize(275)
const fontSize = scaleSizeByHeight(14)
export const donationInfoItemHeight = 10 * fontSize + 10

type Piece = string | { source: ImageSourcePropType }

/** A page of the charity's description. Its text may contain a picture. */
export const DonationInfoItem = ({ hintDescription }: { hintDescription: Piece[] }) => (
  <View style={styles.page}>
    <Text style={styles.text}>
      {hintDescription.map((piece) =>
        typeof piece === 'string' ? (
          piece
        ) : (
          <View key="picture" style={styles.place}>
            <Image source={piece.source} resizeMode="contain" style={styles.picture} />
          </View>
        ),
      )}
    </Text>
  </View>
)

const styles = StyleSheet.create({
  page: {
    alignItems: 'center',
    height: 10 * fontSize,
    justifyContent: 'center',
    marginBottom: 10,
    width: donationInfoItemWidth,
  },
  text: { color: colors.onColor, fontSize },
  place: { height: fontSize, justifyContent: 'center', width: scaleSize(27) },
  picture: { height: scaleSize(23), width: scaleSize(27) },
})
