import { Fragment } from 'react'
import { ScrollView, StyleSheet } from 'react-native'
import { ProfileSettingsHeader } from '@/account/components/profile-settings-header'
import { ProfileSettingsNavButton } from '@/account/components/profile-settings-nav-button'
import { Separator } from '@/account/components/separator'
import { bottomInset, colors } from '@/resources/theme'

interface TopicListProps<Topic> {
  title: string
  topics?: readonly Topic[]
  onPress: (topic: Topic) => void
}

/** Something to choose from, under its heading. */
export const TopicList = <Topic extends { title: string }>({ title, topics = [], onPress }: TopicListProps<Topic>) => (
  <ScrollView style={styles.screen} contentContainerStyle={styles.content}>
    <ProfileSettingsHeader title={title} headerContainerStyle={styles.header} />
    {topics.map((topic, index) => (
      <Fragment key={topic.title}>
        {index > 0 && <Separator />}
        <ProfileSettingsNavButton text={topic.title} onPress={() => onPress(topic)} />
      </Fragment>
    ))}
  </ScrollView>
)

const styles = StyleSheet.create({
  screen: { backgroundColor: colors.background },
  content: { paddingBottom: bottomInset + 24 },
  header: { paddingBottom: 16 },
})
