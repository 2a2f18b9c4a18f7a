import { useMemo } from 'react'
import { StyleSheet, View } from 'react-native'
import { getFullScreenPhoto } from '@/api/media'
import { FullScreenPhoto } from '@/components/photo/full-screen-photo'
import { LoggerServices } from '@/core/logger'
import { colors, palette, screenHeight } from '@/resources/theme'

interface PhotoMediaProps {
  userId: string
  basename: string
}

/** A page of the media viewer that shows a photo. */
export const PhotoMediaView = ({ userId, basename }: PhotoMediaProps) => {
  const source = useMemo(() => getFullScreenPhoto(userId, basename), [userId, basename])

  return (
    <View style={styles.page}>
      <FullScreenPhoto
        source={source}
        height={screenHeight}
        service={LoggerServices.ProfileScreen}
        spinnerColor={colors.onColor}
      />
    </View>
  )
}

const styles = StyleSheet.create({ page: { backgroundColor: palette.black, flex: 1, justifyContent: 'center' } })
