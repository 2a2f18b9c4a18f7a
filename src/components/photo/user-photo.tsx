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
  /** Makes a circle of this width. Without it the style says how large the photo is, and how round. */
  width?: number
  /** What the server is asked for: one of the theme's photo sizes. */
  size?: string
  /** The person's name, where nothing beside the photo says it. */
  label?: string
  style?: StyleProp<ImageStyle>
}

/** Somebody's face. Its place stands from the start; whoever has no photo gets a drawn one. */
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
