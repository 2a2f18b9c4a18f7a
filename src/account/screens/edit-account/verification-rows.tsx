import { useEffect } from 'react'
import { context } from '@/context'
import { UserTagType, VerificationTag } from '@/core/enums'
import { initialLocalStorage, StorageKeys, storeAndCache } from '@/core/storage'
import { useIsScreenFocused, useStream } from '@/hooks'
import { Navigator } from '@/navigation/navigator'
import { AccountRoutes, RootRoutes } from '@/navigation/routes'
import { strings } from '@/resources/strings'
import { ProfileRow, ProfileRowValue } from './profile-row'

interface VerificationProps {
  /** The text if the verification is complete or being checked. Otherwise the row shows `toDo`. */
  done?: string | false
  toDo: string
  disabled?: boolean
  onPress: () => void
}

const Verification = ({ done, toDo, ...row }: VerificationProps) => (
  <ProfileRow {...row}>
    <ProfileRowValue text={done || undefined} placeholder={toDo} />
  </ProfileRow>
)

const AgeVerification = () => {
  const birthday = useStream(context.currentUser.selectors.birthday$)
  return (
    <Verification
      done={birthday && strings['age-verified']}
      toDo={strings['verify-age']}
      onPress={() => Navigator.navigate(AccountRoutes.VerifyAge)}
    />
  )
}

const PhotoVerification = () => {
  const verification = useStream(context.currentUser.selectors.verification$)
  const isVerified = verification === VerificationTag.Verified || verification === VerificationTag.Resend
  const isInProgress = verification === VerificationTag.InProgress
  return (
    <Verification
      done={isVerified ? strings['photo-verified'] : isInProgress && strings['verify-photo-in-progress']}
      toDo={strings['verify-photo']}
      disabled={isVerified || isInProgress}
      onPress={() => Navigator.navigate(RootRoutes.VerifyPhoto, { preventNavigate: false })}
    />
  )
}

/** Whether a confirmation mail was sent. Resets this when the e-mail address is confirmed. */
const useShouldCheckEmail = (isConfirmed: boolean) => {
  useIsScreenFocused() // renders again when the user comes back, because other screens change the stored value
  const shouldCheck = initialLocalStorage[StorageKeys.ShouldCheckEmail] === true
  useEffect(() => {
    if (isConfirmed && shouldCheck) void storeAndCache(StorageKeys.ShouldCheckEmail, false)
  }, [isConfirmed, shouldCheck])
  return shouldCheck
}

const EmailVerification = () => {
  const tags = useStream(context.currentUser.selectors.tags$)
  const isConfirmed = tags?.includes(UserTagType.EmailConfirmed) ?? false
  const shouldCheck = useShouldCheckEmail(isConfirmed)
  return (
    <Verification
      done={isConfirmed && strings['email-verified']}
      toDo={strings[shouldCheck ? 'check-email' : 'verify-email']}
      disabled={isConfirmed}
      onPress={() => Navigator.navigate(AccountRoutes.VerifyEmail)}
    />
  )
}

export const VerificationRows = () => (
  <>
    <AgeVerification />
    <PhotoVerification />
    <EmailVerification />
  </>
)
