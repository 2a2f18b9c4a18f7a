import { useEffect, useMemo } from 'react'
import { ScrollView, StyleSheet, View } from 'react-native'
import { InterestItem } from '@/account/components/interest-item'
import { context } from '@/context'
import { Logger, LoggerServices, UndefinedMessages } from '@/core/logger'
import { useCurrentUserId, useStream } from '@/hooks'
import { Navigator } from '@/navigation/navigator'
import { AccountRoutes } from '@/navigation/routes'
import { strings } from '@/resources/strings'
import { bottomInset, colors, deviceWidth } from '@/resources/theme'
import { EditGallery } from './edit-gallery/edit-gallery'
import { ProfileRow, ProfileRowTitle, ProfileRowValue } from './profile-row'
import { VerificationRows } from './verification-rows'

const usePronounsText = () => {
  const pronouns = useStream(context.currentUser.selectors.pronouns$)
  return useMemo(() => {
    if (!pronouns) Logger.log({ service: LoggerServices.UndefinedValue, message: UndefinedMessages.UserPronouns })
    return pronouns?.join('/')
  }, [pronouns])
}

const Interests = () => {
  const userId = useCurrentUserId()
  const interests = useStream(context.currentUser.selectors.interests$)
  if (interests.length === 0) return <ProfileRowValue placeholder={strings['my-tags-placeholder']} />

  return (
    <View style={styles.interests}>
      {interests.map((interest, index) => (
        <InterestItem key={interest} interest={interest} index={index} userId={userId} />
      ))}
    </View>
  )
}

/** Shows the parts of the user's profile. A press on most of them opens an editor. */
export const EditAccountScreen = () => {
  const name = useStream(context.currentUser.selectors.name$)
  const about = useStream(context.currentUser.selectors.about$)
  const pronouns = usePronounsText()
  useEffect(() => context.currentUser.actions.fetchUserInterests(), [])

  return (
    <ScrollView style={styles.screen} contentContainerStyle={styles.content}>
      <EditGallery />
      <View style={styles.rows}>
        <ProfileRow title={strings['my-name']} onPress={() => Navigator.navigate(AccountRoutes.EditName)}>
          <ProfileRowValue text={name} />
        </ProfileRow>
        <View>
          <View style={styles.heading}>
            <ProfileRowTitle>{strings.verification}</ProfileRowTitle>
          </View>
          <VerificationRows />
        </View>
        <ProfileRow title={strings['my-tags']} onPress={() => Navigator.navigate(AccountRoutes.EditTags)}>
          <Interests />
        </ProfileRow>
        <ProfileRow title={strings['about-me']} onPress={() => Navigator.navigate(AccountRoutes.EditAbout)}>
          <ProfileRowValue text={about} placeholder={strings['about-me-placeholder']} />
        </ProfileRow>
        <ProfileRow title={strings['my-pronouns']} onPress={() => Navigator.navigate(AccountRoutes.EditPronouns)}>
          <ProfileRowValue capitalised text={pronouns} placeholder={strings['my-pronouns-placeholder']} />
        </ProfileRow>
        <Section title={strings['my-life']} text={strings['instagram-soon']} />
        <Section title={strings['my-soul']} text={strings['spotify-soon']} />
      </View>
    </ScrollView>
  )
}

const Section = ({ title, text }: { title: string; text: string }) => (
  <View style={styles.section}>
    <ProfileRowTitle>{title}</ProfileRowTitle>
    <ProfileRowValue text={text} />
  </View>
)

const styles = StyleSheet.create({
  screen: { backgroundColor: colors.background },
  content: { minHeight: deviceWidth, paddingBottom: bottomInset + 24, paddingTop: 12 },
  rows: { gap: 8, marginTop: 20 },
  interests: { flexDirection: 'row', flexWrap: 'wrap' },
  heading: { paddingHorizontal: 20, paddingTop: 10 },
  section: { gap: 6, paddingHorizontal: 20, paddingVertical: 10 },
})
