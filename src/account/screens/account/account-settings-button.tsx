import { useNavigation } from '@react-navigation/native'
import { useRef } from 'react'
import { Image, Pressable, type StyleProp, StyleSheet, type ViewStyle } from 'react-native'
import type { SharedValue } from 'react-native-reanimated'
import { copyProfileLink } from '@/components/copied-link/copy-profile-link'
import { ReportModalItem } from '@/components/sheet/report-modal-item'
import { Sheet, type SheetMethods } from '@/components/sheet/sheet'
import { Navigator } from '@/navigation/navigator'
import { AccountRoutes } from '@/navigation/routes'
import { images } from '@/resources/images'
import { strings } from '@/resources/strings'
import { colors, scaleSize } from '@/resources/theme'
import { unityViewService } from '@/unity/view/unity-view-service'

interface AccountSettingsButtonProps {
  userId: string
  /** Set to 1 when the user has copied the link to their profile. A short message then appears. */
  copiedLinkProgress: SharedValue<number>
  style?: StyleProp<ViewStyle>
}

/** A button that opens a menu for the settings and the user's profile. */
export const AccountSettingsButton = ({ userId, copiedLinkProgress, style }: AccountSettingsButtonProps) => {
  const navigation = useNavigation()
  const sheet = useRef<SheetMethods>(null)

  const open = () => {
    sheet.current?.present()
    unityViewService.hide() // hides the 3D view, which would cover the sheet
  }
  const showTotemAgain = () => {
    if (navigation.isFocused()) unityViewService.open()
  }
  const leaveFor = (go: () => void) => () => {
    sheet.current?.dismiss()
    go()
  }
  const copyLink = async () => {
    if (!(await copyProfileLink(userId))) return
    sheet.current?.dismiss()
    copiedLinkProgress.value = 1
  }

  return (
    <>
      <Pressable
        role="button"
        aria-label={strings['profile-settings-title']}
        onPress={open}
        style={[styles.button, style]}
      >
        <Image source={images.reportIcon} style={styles.icon} />
      </Pressable>
      <Sheet ref={sheet} label={strings['profile-settings-title']} style={styles.sheet} onDismiss={showTotemAgain}>
        <ReportModalItem
          title={strings['profile-settings-title']}
          onPress={leaveFor(() => Navigator.navigate(AccountRoutes.Settings))}
        />
        <ReportModalItem title={strings['how-do-i-look']} onPress={leaveFor(() => Navigator.goToProfile(userId))} />
        <ReportModalItem title={strings['report-action-sheet-cupy-URL-button-title']} onPress={copyLink} />
      </Sheet>
    </>
  )
}

const styles = StyleSheet.create({
  /** The padding makes the button reach the edge of the screen. Browsers don't support `hitSlop` for this. */
  button: { paddingHorizontal: scaleSize(20), paddingVertical: 10 },
  icon: { height: scaleSize(24), tintColor: colors.onColor, width: scaleSize(24) },
  sheet: { minHeight: scaleSize(205) },
})
