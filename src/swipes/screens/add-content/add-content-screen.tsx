import { useEffect } from 'react'
import { StyleSheet } from 'react-native'
import { countAddContentVisit } from '@/components/add-media/add-content-visits'
import { useContentUpload } from '@/components/add-media/use-content-upload'
import { Button } from '@/components/button/button'
import { SheetScreen } from '@/components/sheet/sheet-screen'
import { useCloseScreen } from '@/navigation/use-close-screen'
import { useParams } from '@/navigation/use-params'
import { strings } from '@/resources/strings'
import { AddContentUploading } from './add-content-uploading'
import { PhotoHintPages } from './photo-hint-pages'

/** Asks the user to add a photo or video to the profile. Calls `onComplete` after the upload. */
export const AddContentScreen = () => {
  const { onComplete, disableErrorAlert } = useParams<'AddContent'>()
  const close = useCloseScreen()
  const onUploaded = () => {
    close()
    onComplete?.()
  }
  const { add, uploading } = useContentUpload({ onUploaded, disableErrorAlert })

  useEffect(() => void countAddContentVisit(), [])

  if (uploading) return <AddContentUploading selectedMedia={uploading} />
  return (
    <SheetScreen label={strings['add-content-hint1-title']} style={styles.sheet}>
      <PhotoHintPages />
      <Button title={strings['add-content-plus']} onPress={add} style={styles.add} />
    </SheetScreen>
  )
}

const styles = StyleSheet.create({
  sheet: { paddingHorizontal: 0 },
  add: { marginHorizontal: 20, marginTop: 24 },
})
