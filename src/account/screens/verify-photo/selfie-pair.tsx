import { Image, StyleSheet, View } from 'react-native'
import { SelfieExample } from '@/account/components/selfie-example'
import { colors, deviceWidth } from '@/resources/theme'

const GAP = 19
const width = (deviceWidth - 3 * GAP) / 2
const height = width * 1.48

/** The example, and the user's own photo beside it once there is one. */
export const SelfiePair = ({ selfie }: { selfie?: string }) => (
  <View style={styles.pair}>
    <View>
      {!selfie && <View style={styles.frame} />}
      <View style={styles.picture}>
        <SelfieExample width={width} height={height} />
      </View>
    </View>
    {selfie && <Image source={{ uri: selfie }} resizeMode="contain" style={[styles.picture, { height, width }]} />}
  </View>
)

const styles = StyleSheet.create({
  pair: { flexDirection: 'row', gap: GAP, justifyContent: 'center' },
  picture: { backgroundColor: colors.surface, borderRadius: 16, overflow: 'hidden' },
  frame: {
    ...StyleSheet.absoluteFill,
    borderColor: colors.link,
    borderRadius: 16,
    borderStyle: 'dashed',
    borderWidth: 2,
    transform: [{ rotate: '7deg' }],
  },
})
