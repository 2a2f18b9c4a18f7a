import { Navigator } from '@/navigation/navigator'
import { RootRoutes } from '@/navigation/routes'
import { useParams } from '@/navigation/use-params'
import { FaqTopicList } from './faq-topic-list'

export const ProfileFAQAnswerListScreen = () => {
  const { title = '', answers } = useParams<'FAQAnswersList'>()

  return (
    <FaqTopicList
      title={title}
      topics={answers}
      onPress={({ 'page-id': pageId }) => Navigator.navigate(RootRoutes.FAQAnswer, { pageId })}
    />
  )
}
