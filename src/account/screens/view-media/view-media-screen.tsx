import { useMemo, useState } from 'react'
import { StyleSheet } from 'react-native'
import { isUploadingOrDeleting } from '@/account/components/own-media-preview'
import { BaseButton } from '@/components/base-button/base-button'
import { MediaPager } from '@/components/media-viewer/media-pager'
import { EarlyPressGuard } from '@/components/touch/early-press-guard'
import { context } from '@/context'
import { MediaTag } from '@/core/enums'
import { outcomeOf } from '@/core/framework'
import { useStream } from '@/hooks'
import type { MediaFile } from '@/models/current-user/current-user-state'
import { useCloseEmptyScreen } from '@/navigation/use-close-empty-screen'
import { useCloseScreen } from '@/navigation/use-close-screen'
import { useParams } from '@/navigation/use-params'
import { showAlert } from '@/platform/dialogs/alert'
import { images } from '@/resources/images'
import { strings } from '@/resources/strings'
import { bottomInset, palette } from '@/resources/theme'

const { media$ } = context.currentUser.selectors

const tellRefusal = async (outcome: ReturnType<typeof outcomeOf>) => {
  if ((await outcome) === 'failed') showAlert(strings.error, strings['try-again'])
}

const makeMain = ({ basename, mediatype: mediaType }: MediaFile) =>
  tellRefusal(outcomeOf(context.currentUser.actions.updateThumbnail, { basename, mediaType }))

const deleteMedium = ({ basename }: MediaFile) =>
  tellRefusal(outcomeOf(context.currentUser.actions.deleteMedia, { basename }))

/** The user's photos and videos in full size, except those being uploaded or deleted. */
export const ViewMediaScreen = () => {
  const { media: opened, userId } = useParams<'AccountTab/ViewMedia'>()
  const newest = useStream(media$)
  const [atLeaving, setAtLeaving] = useState<MediaFile[]>() // shows the same photos until the screen has closed
  const files = atLeaving ?? newest
  const media = useMemo(() => (files ?? []).filter((file) => !isUploadingOrDeleting(file)), [files])
  const close = useCloseScreen()
  useCloseEmptyScreen(media[0])

  const closeAfter = (act: (medium: MediaFile) => void, medium: MediaFile) => () => {
    setAtLeaving(files)
    act(medium)
    close()
  }

  return (
    <MediaPager
      userId={userId}
      media={media}
      first={opened.basename}
      renderButtons={(medium) => (
        <EarlyPressGuard style={styles.buttons}>
          {!medium.tags.includes(MediaTag.Thumbnail) && (
            <BaseButton title={strings['make-main']} style={styles.main} onPress={closeAfter(makeMain, medium)} />
          )}
          <BaseButton
            icon={images.trashCan}
            iconStyle={styles.trashCan}
            accessibilityLabel={strings.delete}
            style={styles.delete}
            onPress={closeAfter(deleteMedium, medium)}
          />
        </EarlyPressGuard>
      )}
    />
  )
}

const styles = StyleSheet.create({
  buttons: {
    flexDirection: 'row',
    justifyContent: 'space-between',
    marginBottom: bottomInset + 32,
    marginHorizontal: 38,
  },
  main: { backgroundColor: palette.electricViolet, width: '70%' },
  delete: { backgroundColor: palette.wistful, marginLeft: 'auto', width: '20%' },
  trashCan: { height: 21, marginRight: 0, width: 19 },
})
