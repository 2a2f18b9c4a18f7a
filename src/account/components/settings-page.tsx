import type { ComponentProps } from 'react'
import { ScrollView, StyleSheet } from 'react-native'
import { bottomInset, colors } from '@/resources/theme'
import { ProfileSettingsHeader } from './profile-settings-header'

type SettingsPageProps = Pick<ComponentProps<typeof ProfileSettingsHeader>, 'title' | 'subtitle' | 'headerTitleStyle'> &
  Pick<ComponentProps<typeof ScrollView>, 'children'>

/** A scrollable page with a large title. */
export const SettingsPage = ({ children, ...header }: SettingsPageProps) => (
  <ScrollView style={styles.screen} contentContainerStyle={styles.content}>
    <ProfileSettingsHeader {...header} headerContainerStyle={styles.header} />
    {children}
  </ScrollView>
)

const styles = StyleSheet.create({
  screen: { backgroundColor: colors.background },
  content: { flexGrow: 1, paddingBottom: bottomInset + 24 },
  header: { paddingBottom: 12 },
})
