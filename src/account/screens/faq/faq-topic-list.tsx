import { Fragment } from 'react'
import { ProfileSettingsNavButton } from '@/account/components/profile-settings-nav-button'
import { SettingsPage } from '@/account/components/settings-page'
import { SettingsSeparator } from '@/account/components/settings-separator'

interface FaqTopicListProps<Topic> {
  title: string
  topics?: readonly Topic[]
  onPress: (topic: Topic) => void
}

/** A list of categories or questions of the FAQ, with a title. */
export const FaqTopicList = <Topic extends { title: string }>({
  title,
  topics = [],
  onPress,
}: FaqTopicListProps<Topic>) => (
  <SettingsPage title={title}>
    {topics.map((topic, index) => (
      <Fragment key={topic.title}>
        {index > 0 && <SettingsSeparator />}
        <ProfileSettingsNavButton text={topic.title} onPress={() => onPress(topic)} />
      </Fragment>
    ))}
  </SettingsPage>
)
