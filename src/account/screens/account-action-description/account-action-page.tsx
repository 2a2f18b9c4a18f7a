import type { ReactNode } from 'react'
import { Image, type ImageSourcePropType, StyleSheet, View } from 'react-native'
import { ProfileSettingsHeader } from '@/account/components/profile-settings-header'
import { SETTINGS_PADDING } from '@/account/components/settings-padding'
import { Button } from '@/components/button/button'
import { EarlyPressGuard } from '@/components/touch/early-press-guard'
import { bottomInset, colors } from '@/resources/theme'

interface AccountActionPageProps {
  picture?: ImageSourcePropType
  title: string
  text: string
  buttonTitle: string
  isBusy?: boolean
  onPress: () => void
  /** The content below the button. */
  children?: ReactNode
}

/** Explains an action, such as hiding the account, and has a button for this action. */
export const AccountActionPage = ({
  picture,
  title,
  text,
  buttonTitle,
  isBusy,
  onPress,
  children,
}: AccountActionPageProps) => (
  <EarlyPressGuard style={styles.page}>
    <View style={styles.content}>
      {picture && <Image source={picture} style={styles.picture} />}
      <ProfileSettingsHeader
        title={title}
        subtitle={text}
        headerContainerStyle={styles.header}
        headerTitleStyle={styles.centred}
        headerSubtitleStyle={styles.centred}
      />
    </View>
    <Button title={buttonTitle} busy={isBusy} onPress={onPress} />
    {children}
  </EarlyPressGuard>
)

const styles = StyleSheet.create({
  page: {
    backgroundColor: colors.background,
    flex: 1,
    paddingBottom: bottomInset + 24,
    paddingHorizontal: SETTINGS_PADDING,
  },
  content: { alignItems: 'center', flex: 1, gap: 24, justifyContent: 'center', paddingVertical: 24 },
  picture: { height: 80, width: 80 },
  header: { paddingHorizontal: 0 },
  centred: { textAlign: 'center' },
})
