import { StyleSheet, View } from 'react-native'
import { BaseButton } from '@/components/base-button/base-button'
import { useReportModal } from '@/components/report/use-report-modal'
import { SpokenText } from '@/components/text/spoken-text'
import { Text } from '@/components/text/text'
import { CurrentUserTotemPicture } from '@/components/totem-picture/current-user-totem-picture'
import { Navigator } from '@/navigation/navigator'
import { HeaderBackButton } from '@/navigation/screen-options/header-back-button'
import { strings } from '@/resources/strings'
import { bottomInset, colors, isIphoneX, palette, scaleSize, screenColors, topInset } from '@/resources/theme'

interface BlockedUserPanelProps {
  userId: string
  isBlocked: boolean
  /** Called to leave the screen. By default, this goes one screen back. */
  leave?: () => void
}

/** Replaces the profile or chat of a person who is blocked, or whose account no longer exists. */
export const BlockedUserPanel = ({ userId, isBlocked, leave = Navigator.pop }: BlockedUserPanelProps) => {
  const { onDeleteChatPress } = useReportModal({ userId, deleteChatAlertEnable: false, leave })

  return (
    <View style={styles.screen}>
      <View style={styles.clockGround} />
      <View style={styles.notice}>
        <View aria-hidden style={styles.totem}>
          <CurrentUserTotemPicture isSad size={scaleSize(150)} />
        </View>
        <SpokenText style={styles.noticeText}>{strings['blocked-user-view-text']}</SpokenText>
      </View>
      <View style={styles.back}>
        <HeaderBackButton onPress={leave} tintColor={palette.nepal} />
      </View>
      {isBlocked && userId !== '' && (
        <View style={styles.deletion}>
          <BaseButton title={strings['delete-chat']} onPress={onDeleteChatPress} style={styles.button} />
          <Text style={styles.description}>{strings['delete-chat-description']}</Text>
        </View>
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  screen: {
    alignItems: 'center',
    backgroundColor: colors.background,
    flex: 1,
    justifyContent: 'center',
    paddingHorizontal: 20,
  },
  /** The dark background of the status bar. It makes the white icons of the status bar visible. */
  clockGround: {
    backgroundColor: colors.brandGround,
    height: topInset,
    left: 0,
    position: 'absolute',
    right: 0,
    top: 0,
  },
  notice: {
    alignItems: 'center',
    backgroundColor: screenColors.black6,
    borderRadius: 20,
    height: 70,
    justifyContent: 'center',
    width: '100%',
  },
  totem: { bottom: '100%', pointerEvents: 'none', position: 'absolute' },
  noticeText: { color: colors.onColor, fontSize: 15, lineHeight: 18 },
  back: { left: scaleSize(16), position: 'absolute', top: isIphoneX ? topInset : topInset + 10 },
  deletion: { bottom: bottomInset + scaleSize(15), left: 20, position: 'absolute', right: 20 },
  button: { backgroundColor: palette.doveGray },
  description: {
    fontSize: scaleSize(12),
    lineHeight: scaleSize(15),
    marginTop: scaleSize(15),
    opacity: 0.65,
    textAlign: 'center',
  },
})
