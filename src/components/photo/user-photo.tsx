import { useMemo } from 'react'
import type { ImageStyle } from 'react-native'
import { type StyleProp, StyleSheet } from 'react-native'
import { getPhotoForUser, PhotoTransformation } from '@/api/media'
import type { UserDetails } from '@/models/people/user-details'
import { images } from '@/resources/images'
import { chatAvatarSizeNew, colors } from '@/resources/theme'
import { PersonPhoto, type PersonPhotoProps, type PhotoLoadHandlers } from './person-photo'

const { DetectFace } = PhotoTransformation

interface UserPhotoProps extends PhotoLoadHandlers, Pick<PersonPhotoProps, 'blurRadius'> {
  user: Pick<UserDetails, 'id' | 'thumbnail' | 'thumbnailType'>
  /** Makes the photo a circle of this width. Without a width, set the size and the corners in `style`. */
  width?: number
  /** The size that is requested from the server: one of the theme's photo sizes. */
  size?: string
  /** The person's name for screen readers, if it isn't visible beside the photo. */
  label?: string
  style?: StyleProp<ImageStyle>
}

/** A person's photo, or a default avatar if the person has no photo. */
export const UserPhoto = ({ user, width, size = chatAvatarSizeNew, label, style, ...props }: UserPhotoProps) => {
  const { id: userId, thumbnail, thumbnailType } = user
  const defaultSource = width ? images.defaultAvatarRound : images.defaultAvatar
  const source = useMemo(
    () => getPhotoForUser({ userId, thumbnail, thumbnailType, transformation: DetectFace, size, defaultSource }),
    [userId, thumbnail, thumbnailType, size, defaultSource],
  )

  return (
    <PersonPhoto
      {...props}
      source={source}
      defaultSource={defaultSource}
      userId={userId}
      label={label}
      style={[styles.photo, width !== undefined && { borderRadius: width / 2, height: width, width }, style]}
    />
  )
}

const styles = StyleSheet.create({ photo: { backgroundColor: colors.photoGround, overflow: 'hidden' } })
