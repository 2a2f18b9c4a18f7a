import { Navigator } from '@/navigation/navigator'
import { RootRoutes } from '@/navigation/routes'
import { useParams } from '@/navigation/use-params'
import { TopicList } from './topic-list'

export const ProfileFAQAnswerListScreen = () => {
  const { title = '', answers } = useParams<'FAQAnswersList'>()

  return (
    <TopicList
      title={title}
      topics={answers}
      onPress={({ 'page-id': pageId }) => Navigator.navigate(RootRoutes.FAQAnswer, { pageId })}
    />
  )
}
