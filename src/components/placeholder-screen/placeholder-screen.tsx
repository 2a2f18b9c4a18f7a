import { useNavigation, useNavigationState, useRoute } from '@react-navigation/native'
import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { BaseButton } from '@/components/base-button/base-button'
import { Text } from '@/components/text/text'
import { common } from '@/resources/strings/en/common'
import { brandFontFamilyBold, colors } from '@/resources/theme'

/** "EditAccount" is the screen "Edit account". */
const toTitle = (route: string) => {
  const words = route.replace(/(?<=[a-z])(?=[A-Z])/g, ' ')
  return words.charAt(0) + words.slice(1).replace(/[A-Z](?=[a-z])/g, (letter) => letter.toLowerCase())
}

/** Stands for a screen that isn't built yet: says which one, and leads back. */
export const PlaceholderScreen = ({ children }: { children?: ReactNode }) => {
  const { name, key } = useRoute()
  const navigation = useNavigation()
  const isFirst = useNavigationState(({ routes }) => routes[0]?.key === key)

  return (
    <View style={styles.screen}>
      <Text role="heading" style={styles.title}>
        {toTitle(name)}
      </Text>
      {children}
      {!isFirst && <BaseButton title={common.back} style={styles.button} onPress={() => navigation.goBack()} />}
    </View>
  )
}

const styles = StyleSheet.create({
  screen: { alignItems: 'center', backgroundColor: colors.background, flex: 1, gap: 24, justifyContent: 'center' },
  title: { fontFamily: brandFontFamilyBold, fontSize: 24, textAlign: 'center' },
  button: { width: 160 },
})
