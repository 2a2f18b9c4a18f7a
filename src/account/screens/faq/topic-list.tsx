import { Fragment } from 'react'
import { ProfileSettingsNavButton } from '@/account/components/profile-settings-nav-button'
import { Separator } from '@/account/components/separator'
import { SettingsPage } from '@/account/components/settings-page'

interface TopicListProps<Topic> {
  title: string
  topics?: readonly Topic[]
  onPress: (topic: Topic) => void
}

/** Something to choose from, under its heading. */
export const TopicList = <Topic extends { title: string }>({ title, topics = [], onPress }: TopicListProps<Topic>) => (
  <SettingsPage title={title}>
    {topics.map((topic, index) => (
      <Fragment key={topic.title}>
        {index > 0 && <Separator />}
        <ProfileSettingsNavButton text={topic.title} onPress={() => onPress(topic)} />
      </Fragment>
    ))}
  </SettingsPage>
)
